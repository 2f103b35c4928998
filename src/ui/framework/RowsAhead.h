// Creating the rows of a list takes longer than filling them. So the first rows of a new window are created before it
// opens, spread over several frames.
#pragma once

class RecyclingList;
class UICon;

int LinesFor(const RecyclingList& list, float seen); // how many lines the list needs if `seen` lines are visible
void AddRow(RecyclingList& list);                    // adds a copy of the last row
// Creates rows until the current frame has lasted so many seconds in all. True if no more rows are needed. The list
// itself creates those that are missing later.
bool MakeRowsAhead(const UICon& window, double lengthOfFrame);
