// Operations of windows and panels that handlers of castles call and that are not written yet; a written one takes the
// place of its entry here.
#include "ui/castles/Button_CastleWarp.h"
#include "ui/castles/CastleProcess.h"
#include "ui/castles/CastleTopUICon.h"
#include "ui/castles/CastleUIContainer.h"
#include "ui/castles/Castle_FindPath.h"
#include "ui/castles/Castle_WorldMap.h"
#include "ui/castles/Control_Alliance.h"
#include "ui/castles/Control_CastleManegement.h"
#include "ui/castles/Control_Declare.h"
#include "ui/castles/Uicon_Siege.h"

#include "engine/NotBuilt.h"

// A weak definition yields at link time to an ordinary one with the same name and parameters, so
// both can exist without a duplicate symbol error. The parameters have no names because the body
// ignores them.
[[gnu::weak]] void Castle_FindPath::CancelFindPath_Target(int) {
    NotBuilt("Castle_FindPath::CancelFindPath_Target");
}
[[gnu::weak]] void Castle_FindPath::ArrayFindPath_Target(int) {
    NotBuilt("Castle_FindPath::ArrayFindPath_Target");
}
// The spelling has to match the class declaration, since a member can't be defined under a name
// that its class doesn't declare.
[[gnu::weak]] void Castle_FindPath::SinmulDetahEffect_On(int) {
    NotBuilt("Castle_FindPath::SinmulDetahEffect_On");
}
[[gnu::weak]] void Castle_FindPath::SinmulDeathEffect_Off(int) {
    NotBuilt("Castle_FindPath::SinmulDeathEffect_Off");
}
// The span's element type is part of the signature. A definition that takes another type is a
// separate overload, and calls that pass this span would still end here.
[[gnu::weak]] void Castle_WorldMap::Receive_CastleWorldMapPosInfo(std::span<const SinmulBuffInfo>) {
    NotBuilt("Castle_WorldMap::Receive_CastleWorldMapPosInfo");
}
[[gnu::weak]] void Castle_WorldMap::Receive_CastleWorldMapInfo(int, uint32_t, uint32_t, uint32_t) {
    NotBuilt("Castle_WorldMap::Receive_CastleWorldMapInfo");
}
[[gnu::weak]] void Castle_WorldMap::SinmulPosSet(int, uint32_t, uint32_t) {
    NotBuilt("Castle_WorldMap::SinmulPosSet");
}
[[gnu::weak]] void Castle_WorldMap::SinmulMemberMove(int) {
    NotBuilt("Castle_WorldMap::SinmulMemberMove");
}
[[gnu::weak]] void Castle_WorldMap::HPState_CheckIcon(int) {
    NotBuilt("Castle_WorldMap::HPState_CheckIcon");
}
