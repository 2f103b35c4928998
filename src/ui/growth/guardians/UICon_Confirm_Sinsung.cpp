/*
 * Shows the stat lines of one guardian or transform, lets the player lock some of them, starts
 * rolls and settles whether the last roll stays. What differs between the two kinds sits in Ways,
 * which shared code gets from WayOf. A roll passes the checks in ClickSinSungEnchant and is sent
 * by ChangeSinsungEnchant; SinSungResult and SinSungApplyResult take the server's answers, and
 * ShowRolled puts the new lines into the rows. SinsungItemUnique and the lock flags of the rows
 * are the state that checks, costs and requests share.
 */
#include "ui/growth/guardians/UICon_Confirm_Sinsung.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/Words.h"
#include "map/EffectEndEvent.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/SinSuTables.h"
#include "tables/items/OptionGrades.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/growth/guardians/DivineNature.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/SpiritRows.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/inventory/UICon_MiniInven.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(ListItem_SinsungStat, ListItem, FIELDS(_Text_Stat, _Text_StatValue, _Image_Lock), ACTIONS(ClickLock))
COMPONENT(ListItem_SinsungItem, ListItem, FIELDS(_ItemIcon, _Image_Blur), ACTIONS())
COMPONENT(UICon_Confirm_Sinsung, UICon,
          FIELDS(_Text_Title, _Obj_NonSinsung, _ListItem_Suho, _ListItem_Transform, _ListItem_SinsungItem,
                 SinSung_Stat_Before, _Button_Keep, _Button_Enchant, _Button_Change, _Text_Keep, _Text_Enchant,
                 _Text_Change, _Image_Cost, Text_Cost, Text_ConsumeCount, Text_SimpleExplain, Obj_Before, Text_Before,
                 Text_Lines),
          ACTIONS(MiniInvenOpen, ClickProbablityInfo, ClickSinSungEnchant, ClickConfirm, ClickCancel))

// The differences between guardians and transforms.
struct UICon_Confirm_Sinsung::Ways {
    const Spirits& All;
    ItemDetailType Stones;
    const char *Title, *ConfirmText, *CancelText;
    int Roll; // a NatureRoll
    // Each kind looks its stones up in a table of its own, so this is a function; null means that
    // the item isn't such a stone.
    const OptionRoll* (*RollOf)(int stone);
};

namespace {
// ClickSinSungEnchant reads the choice not to be asked again under this key and
// ConfirmSinSungEnChantAlarm stores it, so both must use the same one.
constexpr const char* SkipKey = "ConfirmSinSungEnChantAlarm";

Ref<UICon_Confirm_Sinsung> Window() {
    return Visible<UICon_Confirm_Sinsung>(enum_UICon::UICon_Confirm_Sinsung);
}
// A line arrives as one 32-bit number that packs a stat and its value; 0 is an empty line.
int StatOf(uint32_t line) {
    return NatureDetail::Stat.In(line);
}
int ValueOf(uint32_t line) {
    return NatureDetail::Value.In(line);
}
} // namespace

// --- A line

void ListItem_SinsungStat::SetListItem(int iStatIndex, int iStatValue, int iStatRank) {
    // A locked row stays visible even without a stat, so a caller that wants it hidden must take
    // the lock off first.
    const bool isEmpty = iStatIndex < 1 && !_bLock;
    Object().SetActive(!isEmpty);
    // A hidden row keeps its old stat and grade, which is why LosesGoodLine also asks whether the
    // row is shown.
    if (isEmpty) return;
    _iStatIndex = iStatIndex;
    _iStatGrade = iStatRank;
    Set_Effect(iStatRank);
    const auto [name, unit] = NameAndUnit(iStatIndex);
    _Text_Stat->SetText(name);
    _Text_StatValue->SetText(StatInColumn(iStatValue, unit));
    ShowLock();
}

// An effect taken from the pool is kept in effDic, so a later line of the same grade just shows it
// again. Grades start at 1 and OptionGlows at 0: grade 3 takes entry 2.
void ListItem_SinsungStat::Set_Effect(int iGrade) {
    if (iGrade == 0) return;
    const bool isKnown = iGrade >= 1 && iGrade <= static_cast<int>(OptionGlows.size());
    const std::string name(isKnown ? OptionGlows[static_cast<size_t>(iGrade - 1)] : "");
    for (const auto& [held, effect] : effDic) ShowPart(effect, false);
    if (const auto* effect = effDic.Find(name); effect && *effect) return ShowPart(*effect, true);
    const Ref<EffectEndEvent> effect = Game().OutPoolEffect_UI(name, &Object());
    if (!effect) return;
    effect->Object().SetSiblingIndex(0); // behind the texts of the line
    effDic.Set(name, effect);
}

void ListItem_SinsungStat::ClickLock() {
    if (const auto window = Window()) window->ClickLock(*this);
}
void ListItem_SinsungStat::LockChange(bool bLock) {
    _bLock = bLock;
    ShowLock();
}
void ListItem_SinsungStat::ShowLock() {
    _Image_Lock->SetSprite(
        UIManager::instance->GetSprite(_bLock ? "Icon_Lock_Bundle" : "Icon_Unlock_Bundle", AtlasType::BundleUIAtlas));
    SetGrey(_Image_Lock, !_bLock);
}

// --- Both kinds

const UICon_Confirm_Sinsung::Ways* UICon_Confirm_Sinsung::WayOf(enum_SinsungType type) {
    // Both are built on the first call and live until the program ends, so callers may keep the
    // pointer.
    static const Ways guardians{
        .All = Spirits::Guardians(),
        .Stones = ItemDetailType::Sinsu_EngraveMaterial,
        .Title = "UI.SINSU.SINSUNG_OPEN",
        .ConfirmText = "UI.SINSUNG.ENCHANT_SINSU_CONFIRM",
        .CancelText = "UI.SINSUNG.ENCHANT_SINSU_CANCEL",
        .Roll = NatureRoll::Guardian,
        .RollOf = [](int stone) -> const OptionRoll* {
            return TextDataHolder::GetTextData_SinSeongInfo().m_dicTextData_SinSeongInfo.Get(stone);
        },
    };
    static const Ways transforms{
        .All = Spirits::Transforms(),
        .Stones = ItemDetailType::Transform_EngraveMaterial,
        .Title = "UI.Transform.Engrave.FuntionButtonName",
        .ConfirmText = "UI.SINSUNG.ENCHANT_TRANSFORM_CONFIRM",
        .CancelText = "UI.SINSUNG.ENCHANT_TRANSFORM_CANCEL",
        .Roll = NatureRoll::Transform,
        .RollOf = [](int stone) -> const OptionRoll* {
            return TextDataHolder::GetTextData_DoonGapJadeInfo().m_dicTextData_DoongapJadeInfo.Get(stone);
        },
    };
    if (type == enum_SinsungType::Sinsu) return &guardians;
    return type == enum_SinsungType::Transform ? &transforms : nullptr;
}

const OptionRoll* UICon_Confirm_Sinsung::RollOf(int item) const {
    const Ways* way = WayOf(_enum_SinsungType);
    return way ? way->RollOf(item) : nullptr;
}
const OptionRoll* UICon_Confirm_Sinsung::OwnRoll() const {
    // Looks in the bag on every call, since SinsungItemUnique may still name a stone that has been
    // used up.
    const auto stone = Game().inventoryItems_New.Get(SinsungItemUnique);
    return stone ? RollOf(stone->index) : nullptr;
}

int UICon_Confirm_Sinsung::MissingStone() const {
    const Ways* way = WayOf(_enum_SinsungType);
    for (const auto& [index, row] : TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New)
        if (way && row->iItem_DetailType == ToInt(way->Stones)) return index;
    return 0;
}

// The range of values is split evenly among the grades; the rest belongs to the highest grade.
int UICon_Confirm_Sinsung::FindGrade(const class_EnchantOption& range, int value) {
    const int grades = range.iMaxGrade - range.iMinGrade + 1;
    const int share = grades == 0 ? 0 : (range.iMax - range.iMin) / grades;
    // A range with fewer values than grades gives a share of 0, which would mean a division by
    // zero in the next step.
    const int valuesOfEach = share == 0 ? 1 : share;
    // With values 10 to 70 and grades 1 to 6 the share is 60 / 6 = 10, so 35 gives 25 / 10 + 1 =
    // 3. The top value 70 gives 7, which is cut to 6 below.
    const int grade = (value - range.iMin) / valuesOfEach + 1;
    return std::max(std::min(grade, range.iMaxGrade), range.iMinGrade);
}
// Uses the ranges of all stones together, so a line keeps its grade whichever stone is chosen. A
// stat without a range gets grade 0, for which Set_Effect does nothing.
int UICon_Confirm_Sinsung::GradeOf(int stat, int value) const {
    constexpr int AllStones = 0; // the row with the ranges of all stones together
    const OptionRoll* all = RollOf(AllStones);
    if (!all) return 0;
    for (const class_EnchantOption& option : all->EnchantOptionList)
        if (option.iEnchantOption == stat) return FindGrade(option, value);
    return 0;
}

// --- Opening and closing

UICon_Confirm_Sinsung::UICon_Confirm_Sinsung() : _enum_SinsungType(enum_SinsungType::Sinsu) {}

void UICon_Confirm_Sinsung::OpenSound() {
    if (GameMain::Instance) Game().SoundEffect("Sound_UI_Open");
}

void UICon_Confirm_Sinsung::Open(enum_SinsungType SinsungType, int iIndex, uint64_t itemUnique) {
    UICon::Open();
    _enum_SinsungType = SinsungType;
    OpenSinsugID = iIndex;
    SinsungItemUnique = 0;
    // The locks have to go before ShowLines clears the rows, because Clear leaves a locked row
    // visible.
    for (const auto& line : SinSung_Stat_Before) line->_bLock = false;
    if (const Ways* way = WayOf(_enum_SinsungType)) {
        const auto held = way->All.Held(iIndex);
        // A spirit that has no table row or isn't held closes the window again before its title
        // and lines are filled in.
        if (!way->All.Find(iIndex) || !held) return Close();
        _Text_Title->SetText(Words(way->Title));
        ShowSpirit();
        ShowLines(held->Nature);
        ShowPart(_Obj_NonSinsung, held->Nature.Empty());
        _Text_Keep->SetText(Words("UI.ENCHANT.EFFECT.CHANGE_KEEP"));
        _Text_Enchant->SetText(Words(way->Title));
        _Text_Change->SetText(Words("UI.ENCHANT.EFFECT.CHANGE"));
    }
    SetSinsungItem(itemUnique);
    // An earlier roll may still wait for its answer; then the old lines and both buttons are
    // offered again.
    SetDecision(DivineNature::IsWaiting(SinsungType, iIndex));
}

void UICon_Confirm_Sinsung::ShowSpirit() {
    const bool isGuardian = _enum_SinsungType == enum_SinsungType::Sinsu;
    ShowPart(_ListItem_Suho, isGuardian);
    ShowPart(_ListItem_Transform, !isGuardian);
    SpiritRow& row = isGuardian ? static_cast<SpiritRow&>(*_ListItem_Suho) : *_ListItem_Transform;
    ShowPart(row.Filter, false);
    row.Show(OpenSinsugID);
}
void UICon_Confirm_Sinsung::ShowLines(const Dictionary<int, int>& nature) {
    for (const auto& line : SinSung_Stat_Before) line->Clear();
    int place = 0;
    for (const auto& [stat, value] : nature)
        if (SinSung_Stat_Before.Has(place))
            SinSung_Stat_Before[place++]->SetListItem(stat, value, GradeOf(stat, value));
}

void UICon_Confirm_Sinsung::Close() {
    UICon::Close();
    if (const auto picker = UIManager::instance->Find<UICon_MiniInven>(enum_UICon::UICon_MiniInven)) picker->Close();
    Text_ConsumeCount->SetText(Words("UI.SINSUNG.ENCHANT_COST_COUNT") + "1");
    for (const auto& line : SinSung_Stat_Before) line->Clear();
}

// --- Locking lines

int UICon_Confirm_Sinsung::Locked() const {
    int count = 0;
    for (const auto& line : SinSung_Stat_Before) count += line->_bLock;
    return count;
}
// If the stone allows 2 locks, a second line can be locked while 1 is, but not a third. Without a
// stone in the bag no line can be locked, and ClickLock has a message of its own for that case.
bool UICon_Confirm_Sinsung::GetLockCount() const {
    const OptionRoll* roll = OwnRoll();
    return roll && Locked() < roll->iMaxLockCount;
}
void UICon_Confirm_Sinsung::ClickLock(ListItem_SinsungStat& line) {
    if (!line._bLock && !GetLockCount())
        return ToastWords(OwnRoll() ? "UI.SINSUNG.LOCK_MAX_ERROR" : "UI.SINSUNG.LOCK_UNIQUE_ERROR");
    line.LockChange(!line._bLock);
    SetCostCountUpdate();
}

// --- Rolling

bool UICon_Confirm_Sinsung::LosesGoodLine() const {
    return std::ranges::any_of(SinSung_Stat_Before, [](const Ref<ListItem_SinsungStat>& line) {
        return IsShown(line) && line->GetGrade() >= DearOption && !line->_bLock;
    });
}
bool UICon_Confirm_Sinsung::_bWarring() const {
    return UIManager::instance->IsConfirmSkipCheck(SkipKey);
}
// First come the refusals, for a locked stone and for too few coins, then the warning about losing
// a good line. So the player isn't warned about a roll that is refused anyway.
void UICon_Confirm_Sinsung::ClickSinSungEnchant() {
    const auto stone = Game().inventoryItems_New.Get(SinsungItemUnique);
    const OptionRoll* roll = stone ? RollOf(stone->index) : nullptr;
    if (stone && RefusesLocked(*stone)) return;
    if (roll && Game().money < roll->iCost)
        return ToastShortage(enum_CostType::Coin, roll->iCost, "UI.UpgradeCon.Money.Lack");
    if (!LosesGoodLine() || _bWarring() || SinsungItemUnique == 0) return ChangeSinsungEnchant();
    UIManager::instance->ConfirmWin_Check({this, &UICon_Confirm_Sinsung::ConfirmSinSungEnChantAlarm},
                                          Words("UI.CONFIRM_WARNNING"), Words("UI.SINSUNG.ENCHANT.CONFIRM_WARNNING"),
                                          Words("UI.SINSUNG.ENCHANT.CONFIRM_WARNNING_SKIP"), Words("UI.ConFirm.Check"));
}
void UICon_Confirm_Sinsung::ConfirmSinSungEnChantAlarm(bool confirm, bool bCheck) {
    // A no leaves the stored choice about the warning as it was, whatever bCheck says.
    if (!confirm) return;
    UIManager::instance->SetConfirmSkip(SkipKey, bCheck);
    ChangeSinsungEnchant();
}
void UICon_Confirm_Sinsung::ChangeSinsungEnchant() {
    const Ways* way = WayOf(_enum_SinsungType);
    if (!way) return;
    int locks = 0;
    // Row i sets bit i: with the first and third rows locked the server gets 1 + 4 = 5.
    for (int i = 0; i < SinSung_Stat_Before.Count(); ++i) locks |= SinSung_Stat_Before[i]->_bLock << i;
    // Copies the values now, so the request matches what was chosen at the click even if the
    // window changes before this runs.
    const auto send = [kind = way->Roll, spirit = OpenSinsugID, stone = SinsungItemUnique, locks] {
        Game().networkMain->SinSung_Enchant(kind, spirit, stone, locks);
    };
    const OptionRoll* roll = OwnRoll();
    Dialogs::Pay(roll ? roll->iCost : 0, enum_CostType::Coin, {this, send});
}

void UICon_Confirm_Sinsung::SinSungResult(std::span<const uint32_t> sinsungInfo, int iSinsungIndex) {
    // Judges by the bag, which must therefore be up to date already when this is called.
    const bool isUsedUp = SinsungItemUnique != 0 && !Game().inventoryItems_New.Contains(SinsungItemUnique);
    if (isUsedUp)
        AfterLastStone();
    else
        SetSinsungItem(SinsungItemUnique); // shows that one stone less is left
    SetDecision(false);
    ShowRolled(iSinsungIndex, sinsungInfo);
}

// --- Decisions

void UICon_Confirm_Sinsung::SetDecision(bool on) {
    SetUsable(_Button_Keep, on);
    SetUsable(_Button_Change, on);
    ShowPart(Obj_Before, on);
    // A roll counts at once, even before the player has decided.
    Text_Lines->SetText(Words(on ? "UI.SINSUNG.LINES.NEW" : "UI.SINSUNG.LINES.NOW"));
    if (!on) return;
    List<std::string> before;
    for (const uint32_t line : Game()._SinsungSaveData->dwBefore) {
        if (line == 0) continue;
        const auto [name, unit] = NameAndUnit(StatOf(line));
        before.Add(StatLine(name, StatInColumn(ValueOf(line), unit)));
    }
    Text_Before->SetText(before.Empty() ? Words("SYSTEM.NONE") : ListText(before));
}

// The pointer to member picks one of the question texts from Ways, so both answers and both kinds
// share this code. The request goes out only after a yes.
void UICon_Confirm_Sinsung::Ask(const char* Ways::*text, int decision) {
    const Ways* way = WayOf(_enum_SinsungType);
    const auto answer = [this, decision] {
        Game().SoundEffect("Sound_UI_Enchant");
        Game().networkMain->Apply_SinSung_Buyeo(decision, ToInt(_enum_SinsungType));
    };
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, OnYes(answer)}, way ? Words(way->*text) : "");
}
void UICon_Confirm_Sinsung::ClickConfirm() {
    Ask(&Ways::ConfirmText, RollAnswer::Keep);
}
void UICon_Confirm_Sinsung::ClickCancel() {
    Ask(&Ways::CancelText, RollAnswer::TakeOldBack);
}

// The decision is over whatever the answer, so the buttons and old lines go first. A value other
// than Leave or Keep changes no lines.
void UICon_Confirm_Sinsung::SinSungApplyResult(int iConfirm, int iSinsungIndex, std::span<const uint32_t> sinsungInfo) {
    SetDecision(false);
    if (iConfirm == RollAnswer::Leave) return Close();
    if (iConfirm == RollAnswer::Keep) ShowRolled(iSinsungIndex, sinsungInfo);
}
// A lock stays with its stat, which may have another place now: a roll puts the locked lines first.
void UICon_Confirm_Sinsung::ShowRolled(int index, std::span<const uint32_t> lines) {
    if (index != OpenSinsugID) return; // the window shows another one by now
    // Collected before the loop below, which overwrites the stats and locks of the rows.
    std::set<int> locked;
    for (const auto& line : SinSung_Stat_Before)
        if (line->_bLock) locked.insert(line->_iStatIndex);
    for (int i = 0; i < SinSung_Stat_Before.Count() && i < static_cast<int>(lines.size()); ++i) {
        const uint32_t line = lines[static_cast<size_t>(i)];
        ListItem_SinsungStat& row = *SinSung_Stat_Before[i];
        // Must be set before SetListItem, which reads it to hide an empty row and to draw the
        // icon. If only stat 7 was locked, in the second row, and it now comes first, the first
        // row is locked and the second open.
        row._bLock = line != 0 && locked.contains(StatOf(line));
        row.SetListItem(StatOf(line), ValueOf(line), GradeOf(StatOf(line), ValueOf(line)));
    }
    SetCostCountUpdate();
    // An answer without any lines also counts as all empty, so the note appears for it too.
    ShowPart(_Obj_NonSinsung, std::ranges::all_of(lines, [](uint32_t line) { return line == 0; }));
}
