/*
 * Answers questions about riding from the current game state and changes nothing. WhyNotRide
 * collects the facts about the player, his tablet and the ground, lets the function of the same
 * name that takes those facts judge them, and turns the answer into words. The tablet in use comes
 * from MountTablet, on which the row and the look fall back.
 */
#include "game/rules/RideRules.h"

#include "engine/Clock.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "protocol/RideTerms.h"
#include "protocol/enums/Maps.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeCollectionInfo.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

std::string WhyNotRide(const InnerMapInfo* place) {
    const Ref<PlayerControl>& control = Game().playerControl;
    const _TextData_MapaeInfo* tablet = MountTabletRow();
    // Also guarantees that the tablet's row isn't null, on which reading the rank below depends.
    const bool hasMount = tablet && Game().dicMapae_HoldData.Contains(MountTablet());
    const enum_Ride ground = place ? place->Rideable : enum_Ride::All;
    const char* why = WhyNotRide({.IsStunned = control && control->IsStun(),
                                  .HasMount = hasMount,
                                  .Rank = hasMount ? tablet->iMapae_Rank : 0,
                                  .Ground = ground});
    // A null reason means that he can ride. Otherwise a "$" in the words is replaced by the rank
    // text of the ground.
    return why ? ReplaceAll(Words(why), "$", TextData_ItemInfo::GetRankText(ToInt(ground))) : "";
}

bool MustGetOffToFight() {
    const Ref<PC> own = OwnCharacter();
    return own && own->IsHorse();
}

bool IsMountResting() {
    // The mount still rests at the very moment stored as the end.
    return Clock::RealTime() <= Game()._PlayData->_RideButtonCool;
}

int MountTablet() {
    const List<int>& worn = Game().listMapae_RegistData;
    return worn.Empty() ? 0 : worn[0];
}
const _TextData_MapaeInfo* MountTabletRow() {
    return TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.Get(MountTablet());
}
int TabletOfLook(int wanted) {
    const auto& looks = TextDataHolder::GetTextData_MapaeCollectionInfo().m_dicTextData_MapaeCollectionInfo;
    // Tries both in this order and skips 0. If `wanted` is 0 and the chosen look is 12, the result
    // is 12, provided that the table of looks has it.
    for (const int tablet : {wanted, Game().imapae_Skin})
        if (tablet != 0 && looks.Contains(tablet)) return tablet;
    return MountTablet();
}
