// Rows of lists take longer to make than to fill. Those that a new window shows first are made before it opens, over
// some frames.
#pragma once

class RecyclingList;
class UICon;

int LinesFor(const RecyclingList& list, float seen); // as many as can be seen, and some beyond
void AddRow(RecyclingList& list);                    // one more like the last
// Goes on until this frame has lasted so long, in seconds. True when there are enough, as far as the size of the window
// is known by then; the list makes the others when it is filled.
bool MakeRowsAhead(const UICon& window, double enough);

// How long this frame may go on with what takes several, in seconds, so that it has lasted `enough` by then.
double LeftOfFrame(double enough);
