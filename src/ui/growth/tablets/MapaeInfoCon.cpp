/*
 * Turns presses on the tablet list, the slots and the buttons into requests to the server, and
 * draws the slots from the player's data. A press doesn't change a slot by itself: RequestTablet
 * sends the wish, and UpdateUI redraws from listMapae_RegistData. Three things are remembered
 * between presses: the tablet marked in the window's list, the chosen slot in prevSlot, and
 * `index`, which the stats and the buttons for taking apart and locking refer to. A marked tablet
 * takes precedence: while there is one, a pressed slot is to be filled, not shown or emptied.
 */
#include "ui/growth/tablets/MapaeInfoCon.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/EffectKinds.h"
#include "game/texts/Words.h"
#include "map/EffectEndEvent.h"
#include "protocol/enums/GrowthLimits.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/growth/tablets/MapaeRegistIcon.h"
#include "ui/growth/tablets/UICon_Mapae.h"

COMPONENT(MapaeInfoCon, Component,
          FIELDS(List_MapaeSlot, Obj_ScrapAuto, Obj_EachButtons, Obj_Assistance, Obj_Lock, Obj_EquipedEff,
                 Text_Assistance, Text_StatTitle, Text_StatName, Text_StatValue, Image_CoolTime, Button_Lock,
                 Button_Scrap, Button_TakeAll),
          ACTIONS(ClickAllAutoEquip, ClickAllDequip, ClickScrap_Each, ClickScrapLock))

using Kind = ENUM_MAPAE_REQUEST_TYPE;

// Taking apart and locking concern no slot, and their callers pass 0 as the place.
static void RequestTablet(Kind kind, int tablet, int place) {
    Game().networkMain->RegistMapae(ToInt(kind), tablet, place);
}
static RowSelection<int>& Marked() {
    // The mark belongs to the tablet window, which must exist whenever this is called.
    return Tablets::Window()->marked;
}

void MapaeInfoCon::Created() {
    // Slot i opens at the level in place i, so TabletLevels needs an entry for every slot in the
    // list.
    for (int i = 0; i < List_MapaeSlot.Count(); ++i)
        List_MapaeSlot[i]->iNeedLevel = Limits::TabletLevels.at(static_cast<size_t>(i));
}

void MapaeInfoCon::Open() {
    ShowPart(Obj_Assistance, false);
    Object().SetActive(true);
    ShowAllStats();
    SetAllMapaeSlot(false);
}
void MapaeInfoCon::UpdateUI() {
    // Slot and mark are dropped first, since they may refer to tablets that have moved or gone.
    ChooseSlot(nullptr);
    Marked().Clear();
    ShowAllStats();
    SetAllMapaeSlot(true);
}
// Hiding this panel ends its routines, so what they would have ended is ended here.
void MapaeInfoCon::Disabled() {
    ShowPart(Image_CoolTime, false);
    ShowPart(Obj_EquipedEff, false);
    ChooseSlot(nullptr);
}

void MapaeInfoCon::SetAllMapaeSlot(bool hasChanged) {
    const List<int>& places = Game().listMapae_RegistData;
    const bool hasEffects = hasChanged && Object().ActiveInHierarchy();
    // Slots and places are matched by position, and the shorter of the two lists sets the limit.
    for (int i = 0; i < std::min(List_MapaeSlot.Count(), places.Count()); ++i) {
        List_MapaeSlot[i]->SetRegistMapaeInfo(places[i], !hasEffects);
        List_MapaeSlot[i]->SubSlotEnchantEff();
    }
    SetUsable(Button_TakeAll, std::ranges::any_of(places, [](int tablet) { return tablet != 0; }));
    // During automatic equipping this effect is held back. EquipAll plays it once at its end
    // instead of after each change.
    if (hasEffects && !isAutoEquipActivating()) Restart(Obj_EquipedEff);
}
void MapaeInfoCon::ChangeLock(bool isLock) {
    ShowPart(Obj_Lock, isLock);
}

// --- Choosing

void MapaeInfoCon::ClickMapaeIcon(const Ref<ListItem_Mapae>& mapae) {
    ChooseSlot(nullptr);
    // The first press marks the tablet and shows its full stats. A second press on the same one
    // equips it, unless its row is dimmed, when nothing happens.
    if (!Marked().Is(mapae->iEachIndex)) {
        index = mapae->iEachIndex;
        ShowPart(Obj_Assistance, false);
        SetStatInfo(NoPlace);
        Marked().Choose(mapae->iEachIndex, mapae);
    } else if (!mapae->IsDimmed()) {
        AutoEquip();
    }
}

void MapaeInfoCon::ChooseSlot(const Ref<MapaeRegistIcon>& slot) {
    prevSlot = slot;
    if (slot) {
        // One frame is taken from the pool and moved from slot to slot. It goes back when no slot
        // is chosen, and the reference is cleared so that a pooled object isn't moved later.
        if (!slotMark) slotMark = Game().OutPoolEffect_UI_ListItem(RowEffect::Select, &slot->Object());
        if (slotMark) LayFrame(slotMark->Object(), slot->Object(), {0, 0});
    } else {
        if (slotMark) slotMark->PoolMe();
        slotMark = nullptr;
    }
}

void MapaeInfoCon::ClickSlot(const Ref<MapaeRegistIcon>& slot) {
    // This has to be read before ChooseSlot overwrites prevSlot, or every press would count as a
    // second one.
    const bool isPressedAgain = prevSlot == slot;
    ClickSlotByAssistance(slot);
    ChooseSlot(slot);
    // A marked tablet that the player no longer holds is forgotten, and the press then counts as
    // one without a mark.
    if (Marked().Chosen() && !Tablets::Held(*Marked().Chosen())) Marked().Clear();
    if (Marked().Chosen()) return EquipInto(slot);
    const int tablet = slot->RegistMapaeIndex;
    if (isPressedAgain && tablet != 0) {
        RequestTablet(Kind::ENUM_MAPAE_UNEQUIP, tablet, slot->slotIdx);
        return ChooseSlot(nullptr);
    }
    index = tablet;
    if (tablet == 0)
        ShowAllStats();
    else
        SetStatInfo(slot->slotIdx);
}
void MapaeInfoCon::EquipInto(const Ref<MapaeRegistIcon>& slot) {
    // Pressing the slot that already holds the marked tablet ends the choice without a request.
    if (Marked().Is(slot->RegistMapaeIndex)) {
        ToastWords("MapaeInfoCon.ClickSlot.162.64");
        Marked().Clear();
        ChooseSlot(nullptr);
        ShowPart(Obj_Assistance, false);
        return;
    }
    // Slots are filled without gaps: with the second slot empty, the fourth can't be filled. The
    // mark stays, so the player can press another slot right away.
    for (const Ref<MapaeRegistIcon>& before : List_MapaeSlot) {
        if (before == slot) break;
        if (before->RegistMapaeIndex == 0) return ToastWords("MapaeInfoCon.ClickSlot.137.72");
    }
    if (!slot->CanSlotRegist()) return ToastWords("MapaeInfoCon.ClickSlot.143.68");
    if (slot->RegistMapaeIndex != 0) {
        // The old tablet is taken off before the new one is sent to the same place, so these two
        // requests must keep their order.
        RequestTablet(Kind::ENUM_MAPAE_UNEQUIP, slot->RegistMapaeIndex, slot->slotIdx);
        ChooseSlot(nullptr);
    }
    EquipMarked(slot->slotIdx);
}
void MapaeInfoCon::EquipMarked(int place) {
    RequestTablet(Kind::ENUM_MAPAE_EQUIP, Marked().Chosen().value_or(0), place);
    Marked().Clear();
}
void MapaeInfoCon::ClickSlotByAssistance(const Ref<MapaeRegistIcon>& slot) {
    // With three main slots, slotIdx 2 gives -1 and hides the hint, while slotIdx 3 gives 0, the
    // first sub slot.
    const int subSlot = slot->slotIdx - MapaeRegistIcon::MainSlots;
    ShowPart(Obj_Assistance, subSlot >= 0);
    if (subSlot < 0) return;
    const int part = TextDataHolder::GetTextData_MapaeSlotInfo().SubSlotValuePercent(subSlot);
    WriteText(Text_Assistance, FormatText(Words("UI.MAPAE.INFO.ASSISTANCE"), std::max(part, 0)));
}

// --- Buttons

void MapaeInfoCon::AutoEquip() {
    for (const Ref<MapaeRegistIcon>& slot : List_MapaeSlot) {
        // Filled slots and those that can't take a tablet are passed over. If none is left, the
        // mark stays and the player is told.
        if (slot->RegistMapaeIndex != 0 || !slot->CanSlotRegist()) continue;
        return EquipMarked(slot->slotIdx);
    }
    ToastWords("MapaeInfoCon.AutoEquip.380.56");
}
void MapaeInfoCon::ClickAllDequip() {
    // Both this and the automatic run send requests for the same slots, and mixed together they
    // would undo each other.
    if (isAutoEquipActivating()) return ToastUnderWay("MapaeInfoCon.ClickAllDequip.231.60");
    ChooseSlot(nullptr);
    for (const Ref<MapaeRegistIcon>& slot : List_MapaeSlot)
        if (slot->RegistMapaeIndex != 0) RequestTablet(Kind::ENUM_MAPAE_UNEQUIP, slot->RegistMapaeIndex, slot->slotIdx);
}

void MapaeInfoCon::ClickScrap_Each() {
    const MapaeRef tablet = Tablets::Held(index);
    if (!tablet) return ToastWords("MapaeInfoCon.ClickScrap_Each.197.60");
    // At least one spare copy is needed, so holding the tablet isn't enough.
    if (Tablets::SpareOf(*tablet) < 1) return ToastWords("MapaeInfoCon.ClickScrap_Each.203.64");
    const std::string question = Tablets::NameOf(index, tablet->iMapae_Level) +
                                 GameMain::GetAutoTranslate("MapaeInfoCon.ClickScrap_Each.205.114");
    // The question keeps a copy of `index`, because the shown tablet can change before the player
    // answers.
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, OnYes([tablet = index] { RequestTablet(Kind::ENUM_MAPAE_DECOMPOSITION, tablet, 0); }),
        question);
}
void MapaeInfoCon::ClickScrapLock() {
    if (!Tablets::Held(index)) return ToastWords("MapaeInfoCon.ClickScrap_Each.197.60");
    // The same request locks and unlocks; the wanted state isn't sent along.
    RequestTablet(Kind::ENUM_MAPAE_LOCK, index, 0);
}
