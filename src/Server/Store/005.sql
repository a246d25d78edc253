-- The player for whom the game waited until he left, and when his time runs out: it goes on when he comes back.
ALTER TABLE rooms ADD COLUMN leftSeat INTEGER NOT NULL DEFAULT -1;
ALTER TABLE rooms ADD COLUMN leftDeadline INTEGER NOT NULL DEFAULT 0;
