/*
 * Shows one board of eight stones: its places, their stats, the effect of its largest set, and
 * which board is applied. CheckEightStoneType is the board on view and Game().eightStone_SetType
 * the applied one; the two can differ. A change of board goes through ShowSoon, and after a short
 * delay ShowBoard draws the board and has the list filled anew. EightStoneSprite copies the placed
 * stones from Game() into Slots, and ShowStats has to follow it, because it reads them there.
 * Placing a stone or taking it off only sends a request, and EightStoneResult draws the outcome.
 */
#include "ui/stones/Control_EightStone_Result.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/PlacedStones.h"
#include "game/texts/StatFuntion.h"
#include "protocol/Growth.h"
#include "protocol/SetStats.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_SetItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/stones/Control_EightStoneInfo_Combine.h"
#include "ui/stones/EightStoneIcon.h"
#include "ui/stones/UICon_EightStone.h"

COMPONENT(Control_EightStone_Result, Component,
          FIELDS(Slots, Text_Sign, Image_Black, Image_White, Image_Board, Text_Black, Text_White, EightstoneEffs,
                 EightstoneSetEffs, Obj_Applied, Button_Applied, Text_SetStat, Text_Set, _Obj_StatListNone,
                 Obj_BlackBadge, Obj_WhiteBadge),
          ACTIONS(OnClickBlack, OnClickWhite, FirstOpen, OnClickType, ReceiveBlack, ReceiveWhite))

Ref<UICon_EightStone> Control_EightStone_Result::Window() const {
    return Object().GetComponentInParent<UICon_EightStone>();
}

// Goes past the check in OnClickBlack and OnClickWhite, so the board is drawn even if it is the
// one already on view. ShowSoon sets CheckEightStoneType at once, so the places and stats below
// are those of the right board before the delayed ShowBoard runs.
void Control_EightStone_Result::OpenResult() {
    DimOtherThan(Game().eightStone_SetType);
    if (Game().eightStone_SetType == StoneBoard::White)
        OpenWhiteEffect();
    else
        OpenBlackEffect();
    EightStoneSprite();
    ShowStats();
}

// --- Boards

bool Control_EightStone_Result::CanChangeTo(int board) const {
    // While the list is locked, stones are placed or taken off one after the other through the
    // slots on view, so the board must not change under them.
    return !Window()->ListCon->IsLocked() && CheckEightStoneType != board;
}
void Control_EightStone_Result::OnClickBlack() {
    if (CanChangeTo(StoneBoard::Black)) OpenBlackEffect();
}
void Control_EightStone_Result::OnClickWhite() {
    if (CanChangeTo(StoneBoard::White)) OpenWhiteEffect();
}
// Unlike OpenResult this obeys the rules for a press: nothing happens if the applied board is
// already on view or the list is locked.
void Control_EightStone_Result::FirstOpen() {
    if (Game().eightStone_SetType == StoneBoard::White) return OnClickWhite();
    OnClickBlack();
}
void Control_EightStone_Result::OpenBlackEffect() {
    ShowSoon(StoneBoard::Black, "ReceiveBlack");
}
void Control_EightStone_Result::OpenWhiteEffect() {
    ShowSoon(StoneBoard::White, "ReceiveWhite");
}
// The board changes before the delay, so CanChangeTo already turns away a second press on it
// within these 0.05 seconds. The action is given by its name, which therefore has to match one in
// ACTIONS above.
void Control_EightStone_Result::ShowSoon(int board, const char* then) {
    EightstoneEffOff();
    CheckEightStoneType = board;
    After(then, 0.05f);
}
void Control_EightStone_Result::ReceiveBlack() {
    ShowBoard(StoneBoard::Black);
}
void Control_EightStone_Result::ReceiveWhite() {
    ShowBoard(StoneBoard::White);
}
void Control_EightStone_Result::ShowBoard(int board) {
    const Ref<UICon_EightStone> window = Window();
    const bool isWhite = board == StoneBoard::White;
    // Set once more, as another press may have changed it during the delay. It must come before
    // ListAnew, which lists only stones of this board.
    CheckEightStoneType = board;
    DimOtherThan(board);
    // The effects of the boards take turns in the list: with two boards, board 0 lights the
    // entries 0, 2, 4 and board 1 the entries 1, 3, 5.
    for (int i = board; i < EightstoneEffs.Count(); i += StoneBoard::Count) ShowPart(EightstoneEffs[i], true);
    window->ListCon->ListAnew();
    EightStoneSprite();
    ShowStats();
    if (Image_Board)
        Image_Board->SetSprite(
            UIManager::instance->GetSprite(isWhite ? "BG_EightStone_2" : "BG_EightStone", AtlasType::BundleIconAtlas));
    ShowApplied();
    window->AudioSetting(UICon_EightStone::OtherBoard);
    TypeChange();
}
void Control_EightStone_Result::DimOtherThan(int board) {
    UICon_EightStone::AlphaChange(Image_Black, Text_Black, board == StoneBoard::White);
    UICon_EightStone::AlphaChange(Image_White, Text_White, board == StoneBoard::Black);
}
// Leaves the board itself as it is, and only drops what belongs to a chosen stone: the frame, the
// marks on the places and the details.
void Control_EightStone_Result::TypeChange() {
    UIManager::instance->Select_ListItemT(nullptr);
    EffectAllOff();
    Window()->InnerConActive(false);
}
// Obj_Applied is indexed by the number of the board. The button is hidden while the applied board
// is on view, since there is nothing to change then.
void Control_EightStone_Result::ShowApplied() {
    const int applied = Game().eightStone_SetType;
    for (int i = 0; i < Obj_Applied.Count(); ++i) ShowPart(Obj_Applied[i], i == applied);
    ShowPart(Button_Applied, CheckEightStoneType != applied);
}
void Control_EightStone_Result::OnClickType() {
    if (Window()->ListCon->IsLocked()) return;
    EightstoneEffOff(); // the answer lights them again
    // The answer comes later, so the callback tests its reference before it uses the control.
    Game().networkMain->EightStoneSet(CheckEightStoneType, [self = Ref<Control_EightStone_Result>(this)] {
        if (self) self->ShowApplied();
    });
    ShowApplied();
}
void Control_EightStone_Result::EightstoneEffOff() {
    for (const Ref<SceneObject>& effect : EightstoneEffs) ShowPart(effect, false);
    EightStoneSetEffOff();
}
void Control_EightStone_Result::EightStoneSetEffOff() {
    for (const Ref<SceneObject>& effect : EightstoneSetEffs) ShowPart(effect, false);
}
// LitSet gives -1 as the step if none is reached; no effect has that index, so none is lit.
void Control_EightStone_Result::EightStoneSetEffOn(int index) {
    if (EightstoneSetEffs.Has(index)) ShowPart(EightstoneSetEffs[index], true);
}
// Counts the stones of each set in the slots and keeps the highest count. On a tie the set that
// got there first stays: with the sets 5, 7, 7, 5 in this order, 7 reaches two first and 5 doesn't
// replace it. Step is the index of the last step reached, so two reached steps give 1 and none
// gives -1. This relies on SetSteps being in ascending order.
auto Control_EightStone_Result::LitSet() const -> Lit {
    std::map<int, int> placed;
    int most = 0, set = 0;
    for (const Ref<ListItem_EightStone>& slot : Slots) {
        const auto* row = EightStoneRow(slot->DataKey);
        if (!row || row->iES_SetNum == 0) continue;
        const int count = ++placed[row->iES_SetNum];
        if (count <= most) continue;
        most = count;
        set = row->iES_SetNum;
    }
    const auto reached = std::ranges::count_if(SetSteps, [&](int needed) { return most >= needed; });
    return {static_cast<int>(reached) - 1, set};
}
// The text is hidden if no step is reached, if the table lacks the set, or if the set adds no stat
// at this step.
void Control_EightStone_Result::TellSet(const Lit& lit) {
    const bool isLit = lit.Step >= 0;
    const int needed = isLit ? SetSteps[static_cast<size_t>(lit.Step)] : 0;
    const auto* row =
        isLit ? TextDataHolder::GetTextData_SetItemInfo_New().m_dicTextData_SetItemInfo_New_New.Get(lit.Set) : nullptr;
    const auto* stat = row ? row->AddedBy(needed) : nullptr;
    ShowPart(Text_Set, stat != nullptr);
    if (!stat) return;
    const TextData_EightStoneInfo& stones = TextDataHolder::GetTextData_EightStoneInfo();
    // The number placed can lie between two steps, so it is counted here and not taken from
    // needed.
    const int placed = stones.GetEightStoneSetCount(stones.StonesOn(CheckEightStoneType)).Get(lit.Set);
    const StatOfSet given = StatWithPieces(stat->Value, needed, placed);
    Text_Set->SetText(GameMain::GetTranslationFile(
        "UI.EightStone.InUse", List<std::string>{"<SET>", "<COUNT>", "<EFFECT>"},
        {row->strSetItem_Name, std::to_string(needed), StatGainText(stat->Key, given.Value)}));
}
void Control_EightStone_Result::EffectAllOff() {
    for (const auto& slot : Slots) slot->AllEffOff();
}

// --- Places

void Control_EightStone_Result::EightStoneSprite() {
    // Both boards share the same slots: slot i shows the entry first + i. LitSet, ShowStats and
    // the list's ReleaseAll go by the DataKey set here, so they don't notice a change before this
    // has run.
    const int first = StoneBoard::FirstPlace(CheckEightStoneType);
    for (int i = 0; i < Slots.Count(); ++i) {
        const int placed = Game().listEightStone_RegistData[first + i];
        const int stone = EightStoneRow(placed) ? placed : 0; // where the table lacks the stone, the place looks free
        Slots[i]->DataKey = stone;
        Slots[i]->Icon->SetIcon(stone);
        ShowPart(Slots[i]->Icon, stone != 0);
        ShowPart(Text_Sign[i], stone == 0);
    }
}

// The request has room for the places of both boards but carries one stone, at its own place. As
// iES_EquipLoc covers both boards, the board on view doesn't matter here. Nothing is sent for a
// stone that the table lacks.
static void AskFor(int what, int stone) {
    const auto* row = EightStoneRow(stone);
    if (!row) return;
    List<int> stones = List<int>::Sized(StoneBoard::Count * StoneBoard::Places);
    stones[row->iES_EquipLoc] = stone;
    PlacedStones::Ask(what, stones);
}
void Control_EightStone_Result::EightStoneEquiment(int stone) {
    AskFor(CP_EightStone_Regist::Equip, stone);
}
void Control_EightStone_Result::EightStoneRelease(int stone) {
    AskFor(CP_EightStone_Regist::Release, stone);
}
void Control_EightStone_Result::EightStoneResult() {
    // What has changed is taken from the order that was sent. Game() must already have the new
    // stones by now, because EightStoneSprite below copies them from there.
    const PlacedStones::Order& done = PlacedStones::Asked();
    const bool isEquip = done.What == CP_EightStone_Regist::Equip;
    List<int> changed;
    for (const int stone : done.Stones) {
        if (!EightStoneRow(stone)) continue;
        ListItem_EightStone& slot = *Slots[TextDataHolder::GetTextData_EightStoneInfo().EquipDir(stone)];
        slot.EffOn(ListItem_EightStone::EffectOf(isEquip ? ListItem_EightStone::Deed::Equipped
                                                         : ListItem_EightStone::Deed::Released,
                                                 CheckEightStoneType == StoneBoard::Black));
        // Both rows need an update: if 15 replaces 12, then 12 loses its mark and 15 gets it. The
        // old key has to be read before EightStoneSprite overwrites it.
        changed.Add(slot.DataKey); // the one that was there before
        changed.Add(stone);
    }
    if (changed.Empty()) return;
    // Stones are also set on entering the field, while the window is closed.
    if (Object().ActiveInHierarchy())
        Window()->AudioSetting(isEquip ? UICon_EightStone::Equipped : UICon_EightStone::Released);
    EightStoneSprite();
    ShowStats();
    for (const int stone : changed) Window()->ListCon->ListRefresh(stone);
    // Only the details are closed; TypeChange would also switch off the effects just started on
    // the places.
    Window()->InnerConActive(false);
}

// --- Stats

void Control_EightStone_Result::ShowStats() {
    // The 0 shows the stats without a comparison to a chosen stone.
    Set_SetEffectText(0);
    EightStoneSetEffOff();
    const Lit lit = LitSet();
    EightStoneSetEffOn(lit.Step);
    TellSet(lit);
    // Only the board on view counts, as taking all stones off goes through these slots.
    const bool hasAny = std::ranges::any_of(Slots, [](const auto& slot) { return slot->DataKey != 0; });
    SetUsable(Window()->ListCon->Button_TakeAll, hasAny);
}
static StatFuntion::Stats StatsOf(const List<int>& stones) {
    StatFuntion::Stats lines;
    for (const auto& [stat, value] : TextDataHolder::GetTextData_EightStoneInfo().GetStat(stones))
        lines.Add(stat, Item_GetStr_Diff(stat, value, 0));
    return lines;
}
// The stats of the board; with another stone, how they would change by it.
List<std::string> Control_EightStone_Result::StatLines(int other) const {
    List<int> stones = TextDataHolder::GetTextData_EightStoneInfo().StonesOn(CheckEightStoneType);
    // Has to be worked out before the list of stones is changed below.
    const StatFuntion::Stats now = StatsOf(stones);
    const auto* row = EightStoneRow(other);
    const int placed = row ? Game().listEightStone_RegistData[row->iES_EquipLoc] : 0;
    // A stone that is unknown or already in its place changes nothing, so the plain stats are
    // shown. Otherwise it takes the place of the other one: with 12 placed and 15 given, 12 leaves
    // the list, 15 joins it, and the stats of the two lists are compared.
    if (!row || placed == other) return StatFuntion::MakeStr_Item_Info_Single(StatFuntion::Plain, now);
    stones.Remove(placed);
    stones.Add(other);
    return StatFuntion::MakeStr_Item_Info_Compare(now, StatsOf(stones));
}
// Labels without a line are emptied and hidden, so a shorter list leaves nothing of a longer one
// behind.
void Control_EightStone_Result::Set_SetEffectText(int NewIndex) {
    const List<std::string> lines = StatLines(NewIndex);
    for (int i = 0; i < Text_SetStat.Count(); ++i) {
        Text_SetStat[i]->SetText(lines.Has(i) ? lines[i] : "");
        ShowPart(Text_SetStat[i], lines.Has(i));
    }
    ShowPart(_Obj_StatListNone, lines.Empty());
}
