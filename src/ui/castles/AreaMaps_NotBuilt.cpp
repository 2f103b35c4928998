// Maps in the window of the siege that are not written yet; a written one takes the place of its entry here.
#include "engine/NotBuilt.h"
#include "ui/castles/Castle_WorldMap.h"
#include "ui/castles/Confirm_CastaleManegeMent_WorldMap.h"

[[gnu::weak]] void Castle_WorldMap::Open() {
    NotBuilt("Castle_WorldMap::Open");
}
[[gnu::weak]] void Confirm_CastaleManegeMent_WorldMap::SetPointPos_New(int) {
    NotBuilt("Confirm_CastaleManegeMent_WorldMap::SetPointPos_New");
}
