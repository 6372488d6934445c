import { closeOnVersionChange, openDatabase, request, runTransaction } from './database';

type StoreStep =
  | { remove: true }
  | {
      options?: IDBObjectStoreParameters;
      indices?: Record<string, { keyPath: string | string[]; options?: IDBIndexParameters }>;
    };

/** For each version, the object stores that the upgrade from it to the next one adds or removes. */
export type Schema = Record<number, Record<string, StoreStep>>;

const applySchema = (schema: Schema, database: IDBDatabase, oldVersion: number): void => {
  const versions = Object.keys(schema)
    .map(Number)
    .filter((version) => version >= oldVersion)
    .sort((a, b) => a - b);
  for (const version of versions) {
    for (const [name, step] of Object.entries(schema[version] ?? {})) {
      if ('remove' in step) {
        database.deleteObjectStore(name);
        continue;
      }
      const store = database.createObjectStore(name, step.options);
      for (const [index, { keyPath, options }] of Object.entries(step.indices ?? {})) {
        store.createIndex(index, keyPath, options);
      }
    }
  }
};

/** A database that creates its stores from a schema, and closes after one transaction. */
export class SchemaDatabase {
  readonly request = request;
  private connection: IDBDatabase | undefined;

  constructor(
    private readonly name: string,
    private readonly schema: Schema,
  ) {}

  async open(version: number): Promise<void> {
    this.connection = undefined;
    const connection = await openDatabase(this.name, version, (database, oldVersion) =>
      applySchema(this.schema, database, oldVersion),
    );
    closeOnVersionChange(connection);
    this.connection = connection;
  }

  close(): void {
    this.connection?.close();
    this.connection = undefined;
  }

  /** Runs an operation in one transaction and closes the database. */
  async transaction<Result>(
    storeNames: string | string[],
    mode: IDBTransactionMode,
    operation: (transaction: IDBTransaction) => Promise<Result>,
  ): Promise<Result> {
    if (!this.connection) throw new Error('Database not opened');
    try {
      return await runTransaction(this.connection, storeNames, mode, operation);
    } finally {
      this.close();
    }
  }
}
