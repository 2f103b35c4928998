#include "ui/clans/MunpaListCon.h"

#include "engine/Clock.h"
#include "engine/Numbers.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/ClanRecords.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "protocol/enums/ClanActions.h"
#include "requests/NetworkMain.h"
#include "tables/quests/TextData_StationInfo.h"
#include "ui/clans/ListItem_Munpa.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/SimpleVerticalCoolManager.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(MunpaListCon, UICon,
          FIELDS(InfinitScroll, _Obj_ListNone, _Text_ListNone, Rect_MemberList, Obj_BotCon, InputField_Search,
                 Checkmark_Immediately, Button_Refresh, RankColumn),
          ACTIONS(ClickRefresh, MunpaSearch, ClickImmediately))

static MunpaData ClanOf(const MunpaList& entry) {
    MunpaData clan;
    clan.munpaUnique = entry.uMUnique;
    clan.name = entry.name;
    clan.masterName = entry.masterName;
    clan.intro = entry.intro;
    clan.markIDX = entry.markIDX;
    clan.exp = entry.exp;
    clan.iMunpaStation = entry._i32StationNumber;
    clan.lv = MunpaList::Level.In(entry.uMunpaInfo);
    clan.memberCnt = MunpaList::Members.In(entry.uMunpaInfo);
    clan.set = MunpaList::Joining.In(entry.uMunpaInfo);
    return clan;
}

void MunpaListCon::Open(::MunpaListType type) {
    UICon::Open();
    MunpaListType = type;
    const bool canSearch = type == ::MunpaListType::Recommend;
    ShowPart(Obj_BotCon, canSearch);
    Rect_MemberList->SetOffsetMin({0, canSearch ? 92.f : 0.f});
    if (type == ::MunpaListType::Rank && !Of(type).Empty()) return SetList();
    // The rows show to which clans the player has applied, so the list of his applications is needed first.
    if (canSearch && !bGetApplyMunpaData) Ask(::MunpaListType::Apply);
    Ask(type);
}

void MunpaListCon::Forget() {
    for (Clans& list : clans) list.Clear();
    bGetApplyMunpaData = false;
    fRefreshCheckTime = 0;
    InputField_Search->SetText("");
}

// --- Lists

void MunpaListCon::Ask(::MunpaListType type, bool isFiltered) {
    Game().networkMain->GetMunpaList(ToInt(type), isFiltered, "");
}

// What a search finds is shown in place of the recommended clans.
static bool AreOnOnePage(MunpaListType one, MunpaListType other) {
    const auto pageOf = [](MunpaListType type) {
        return type == MunpaListType::Search ? MunpaListType::Recommend : type;
    };
    return pageOf(one) == pageOf(other);
}

// At first the recommended clans are asked for twice: all of them, and then with the player's filter, by which servers
// may choose them. Only the second answer is shown.
bool MunpaListCon::IsAskedAgainWithFilter(::MunpaListType type) const {
    return type == ::MunpaListType::Recommend && !bGetApplyMunpaData;
}
void MunpaListCon::SetMunpaList(::MunpaListType type, std::span<const MunpaList> _List) {
    constexpr float Hold = 100; // seconds
    if (!clans.Has(ToInt(type))) return;
    const bool bRankDataAdd = type == ::MunpaListType::Rank && !Of(type).Empty();
    SetMunpaListData(type, _List);
    if (!AreOnOnePage(type, MunpaListType)) return;
    if (IsAskedAgainWithFilter(type)) {
        bGetApplyMunpaData = true;
        return Ask(type, isFilterOn);
    }
    if (type == ::MunpaListType::Rank || type == ::MunpaListType::Apply) fRefreshCheckTime = Clock::GameTime() + Hold;
    MunpaListType = type;
    SetList(bRankDataAdd);
}
// The ranking comes page by page; the other lists come whole.
void MunpaListCon::SetMunpaListData(::MunpaListType type, std::span<const MunpaList> _munpaList) {
    Clans& list = Of(type);
    if (type != ::MunpaListType::Rank) list.Clear();
    for (const MunpaList& entry : _munpaList)
        if (entry.uMUnique != 0 && !list.Contains(entry.uMUnique)) list.Add(entry.uMUnique, ClanOf(entry));
}

// Who goes to and fro between the lists would ask for the same clans each time. So for a while after the ranking or the
// player's applications have come, a refresh shows those that are here.
bool MunpaListCon::KnowsRecommended() const {
    return Clock::GameTime() < fRefreshCheckTime && !clans[ToInt(::MunpaListType::Recommend)].Empty();
}
void MunpaListCon::ClickRefresh() {
    Button_Refresh->CoolStart();
    InputField_Search->SetText("");
    if (MunpaListType == ::MunpaListType::Recommend && KnowsRecommended())
        SetList();
    else
        Ask(::MunpaListType::Recommend, isFilterOn);
}

void MunpaListCon::MunpaSearch() {
    const std::string& name = InputField_Search->GetText();
    if (name.empty()) return ToastWords("SYSTEM.BASIC.INPUT.NAME");
    Game().networkMain->GetMunpaList(ToInt(::MunpaListType::Search), 0, name);
}
void MunpaListCon::ClickImmediately() {
    isFilterOn = !isFilterOn;
    ShowPart(Checkmark_Immediately, isFilterOn);
    SetList();
}
bool MunpaListCon::IsLeftOut(const MunpaData& clan) const {
    return isFilterOn && MunpaListType == ::MunpaListType::Recommend && clan.set == ClanJoining::ByApplication;
}

// The key of the text that an empty list shows.
static const char* NothingIn(MunpaListType type) {
    switch (type) {
    case MunpaListType::Search: return "UI.Bangpa.ERROR.MSG2";
    case MunpaListType::Apply: return "UI.Bangpa.ERROR.MSG3";
    case MunpaListType::Rank:
    case MunpaListType::Recommend: break;
    }
    return "UI.Bangpa.ERROR.MSG1";
}
void MunpaListCon::SetList(bool bRankDataAdd) {
    ShowPart(RankColumn, MunpaListType == ::MunpaListType::Rank);
    list_Key.Clear();
    for (const auto& [unique, clan] : Of(MunpaListType))
        if (!IsLeftOut(clan)) list_Key.Add(unique);
    if (bRankDataAdd)
        InfinitScroll->ChangeDataCnt(list_Key.Count());
    else
        InfinitScroll->ScrollListSet(list_Key.Count());
    _Text_ListNone->SetText(Words(NothingIn(MunpaListType)));
    ShowPart(_Obj_ListNone, list_Key.Empty());
}

// --- Answers

void MunpaListCon::ShowChange(const char* key) {
    ToastWords(key, true);
    if (MunpaListType == ::MunpaListType::Apply)
        SetList();
    else
        InfinitScroll->RefreshListItem(true);
}
void MunpaListCon::ApplyResult() {
    if (OwnClanUnique() != 0) return;
    const uint32_t wanted = Game().networkMain->MunpaTarget;
    Clans& applied = Of(::MunpaListType::Apply);
    const MunpaData* clan = Of(MunpaListType).Find(wanted);
    if (clan && !applied.Contains(wanted)) applied.Add(wanted, MunpaData(*clan));
    ShowChange("UI.Bangpa.Alarm.MSG2");
}
void MunpaListCon::ApplyCancelResult() {
    if (OwnClanUnique() != 0) return;
    Of(::MunpaListType::Apply).Remove(Game().networkMain->MunpaTarget);
    ShowChange("UI.Bangpa.Alarm.MSG3");
}
void MunpaListCon::RejectResult(uint32_t unique) {
    Of(::MunpaListType::Apply).Remove(unique);
    SetList();
}
void MunpaListCon::SetAlliance(uint32_t) {
    InfinitScroll->RefreshListItem(true); // the game's state tells how each clan stands to the own one
}

// --- Introductions

void MunpaListCon::MunpaIntroView(uint32_t unique) {
    Game().networkMain->MunpaIntroView(unique);
}
void MunpaListCon::OpenMunpaIntro(const std::string& name, const std::string& intro) {
    const std::string close = Words("UI.Confirm.Close");
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::OneBtn, {},
        {.Content = TypedText(intro), .Title = WordsOn("UI.BANPA.EXPLAIN.TEXT", name), .Yes = close, .No = close});
}
