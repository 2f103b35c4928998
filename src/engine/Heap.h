// What the client frees goes back to the system only later: the allocator (jemalloc) keeps it for some time, since
// getting thousands of new pages takes long. With another allocator, as in tests, these functions do nothing.
#pragma once

namespace Heap {
// From now on, free memory is returned after ten seconds, a little at a time.
void GiveBackLater();
// While `on`, free memory is returned as soon as it is free. That takes time, but needs the least memory.
void GiveBackAtOnce(bool on);
// Returns all free memory at once, but only when there is plenty. Otherwise it is kept for the next map.
void GiveBackPlenty();
void GiveBackAll();
} // namespace Heap
