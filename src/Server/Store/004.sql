-- The players who are out of a running game, a bit for each seat. The lists of games ask nothing of them.
ALTER TABLE rooms ADD COLUMN fallen INTEGER NOT NULL DEFAULT 0;
