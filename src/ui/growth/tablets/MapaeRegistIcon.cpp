/*
 * Shows one tablet in one slot and keeps its index in RegistMapaeIndex. SetRegistMapaeInfo and
 * SetEvolutionResult look the tablet up, store its index and leave the drawing to Show; if the
 * tables lack the tablet, ResetMapae clears the slot instead. The lock depends on the level of the
 * player's character. A click is passed on to the page of the window that is open.
 */
#include "ui/growth/tablets/MapaeRegistIcon.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/growth/tablets/TabletParts.h"
#include "ui/growth/tablets/UICon_Mapae.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(MapaeRegistIcon, Component,
          FIELDS(slotIdx, Image_Rank, Image_RankEff, Image_Icon, Text_Name, Text_Level, Text_NeedLevel, Obj_EquipEff,
                 Obj_Lock, _List_SubSlotEnchantEff),
          ACTIONS(ClickMapaeSlot))

void MapaeRegistIcon::SetRegistMapaeInfo(int mapaeIdx, bool skipEquipEff) {
    LevelCheck();
    if (mapaeIdx == 0 || !CanSlotRegist()) return ResetMapae();
    const MapaeRef tablet = Tablets::Held(mapaeIdx);
    if (!tablet) return Log::Error("존재하지 않는 마패 유니크를 착용 중입니다. 유니크: {}", mapaeIdx);
    // The old index is kept to tell below whether the tablet has changed. After ResetMapae it is
    // 0, so putting the same tablet back counts as a change.
    const int _iOldRegistMapaeIndex = std::exchange(RegistMapaeIndex, mapaeIdx);
    if (!Tablets::RowOf(mapaeIdx) || Tablets::IconOf(mapaeIdx, tablet->iMapae_Level).empty()) return ResetMapae();
    WriteText(Text_Level, Tablets::StepText(tablet->iMapae_Level));
    ShowPart(Text_Level, tablet->iMapae_Level > 1);
    Show(mapaeIdx, tablet->iMapae_Level);
    if (skipEquipEff) return;
    // The sound is played even when the tablet stays the same, while the sparks need a different
    // one.
    if (Tablets::ShownPage() != Enum_MapaeMainTab::Info) Game().SoundEffect_Deley("Sound_Twelve_Equip", 0.1f);
    if (RegistMapaeIndex != _iOldRegistMapaeIndex) Restart(Obj_EquipEff);
}
void MapaeRegistIcon::SetEvolutionResult(int mapaeIdx) {
    if (!Tablets::RowOf(mapaeIdx)) return ResetMapae();
    RegistMapaeIndex = mapaeIdx;
    ShowPart(Text_Level, false);
    Show(mapaeIdx, 1);
}
void MapaeRegistIcon::Show(int mapaeIdx, int level) {
    Tablets::ShowPicture({Image_Rank, Image_RankEff, Image_Icon}, mapaeIdx, level);
    if (!Text_Name) return;
    Text_Name->SetText(Tablets::NameOf(mapaeIdx));
    // The row is used without a test here, because both callers have already left if the table
    // lacks the tablet.
    PaintInGrade(Text_Name, Tablets::RowOf(mapaeIdx)->iMapae_Rank);
}
void MapaeRegistIcon::ResetMapae() {
    Tablets::ShowEmpty({Image_Rank, Image_RankEff, Image_Icon});
    ShowPart(Text_Level, false);
    ShowPart(Obj_EquipEff, false);
    WriteText(Text_Name, "");
    RegistMapaeIndex = 0;
}

void MapaeRegistIcon::LevelCheck() {
    const bool isLocked = !CanSlotRegist();
    ShowPart(Obj_Lock, isLocked);
    if (!isLocked) return;
    ShowPart(Text_Level, false);
    WriteText(Text_NeedLevel, OpensAtText(iNeedLevel, LockOn::Tablets));
}
bool MapaeRegistIcon::CanSlotRegist() const {
    const Ref<PC> own = OwnCharacter();
    // As long as there is no character of the player, the slot counts as open.
    return !own || own->level >= iNeedLevel;
}
void MapaeRegistIcon::SubSlotEnchantEff() {
    if (!IsSubSlot()) return;
    const TextData_MapaeSlotInfo& steps = TextDataHolder::GetTextData_MapaeSlotInfo();
    // Sub slots are counted from 0, so the slot with the number MainSlots asks for the info of sub
    // slot 0.
    Tablets::ShowEngraving(_List_SubSlotEnchantEff, steps.GetSlotInfo(slotIdx - MainSlots, steps.Present));
}

void MapaeRegistIcon::ClickMapaeSlot() {
    const Ref<UICon_Mapae> window = Tablets::Window();
    if (!window) return;
    if (window->currentMainTab == Enum_MapaeMainTab::GrowUp) window->GrowUpCon->ClickMapaeMaterial(slotIdx);
    if (window->currentMainTab == Enum_MapaeMainTab::Info) window->InfoCon->ClickSlot(this);
}
