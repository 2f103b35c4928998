#include "world/FirstShape.h"

#include "engine/Containers.h"
#include "world/NPC.h"

static Dictionary<uint32_t, int> shapes; // the first kind of those who have changed, by their id in the field

int FirstShape::Of(const NPC& npc) {
    const int* first = shapes.Find(npc.unique);
    return first ? *first : npc.Index();
}
void FirstShape::Keep(const NPC& npc) {
    if (!shapes.Contains(npc.unique)) shapes.Add(npc.unique, npc.Index());
}
void FirstShape::Forget(uint32_t unique) {
    shapes.Remove(unique);
}
