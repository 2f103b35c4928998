// Records are sent just as they lie in memory, so a field that moves breaks the connection. These are the records of
// topics that have only a few.

