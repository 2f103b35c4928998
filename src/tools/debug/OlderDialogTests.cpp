// Developers see those dialogs and notices of the older windows here that the game doesn't open itself.
#include "tools/debug/DeveloperTests.h"

#include "engine/Clock.h"
#include "engine/template/Templates.h"
#include "engine/ui/RectTransform.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "protocol/Clans.h"
#include "protocol/enums/ClanActions.h"
#include "ui/framework/UICon.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/hud/dialogs/ConfirmManager2.h"
#include "ui/hud/dialogs/ConfirmManager3.h"
#include "ui/older/OlderRewardDialogs.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/ItemDetailUIContainer.h"
#include "ui/older/screen/MainUIContainer.h"
#include "ui/older/screen/ReconnectUICon.h"
#include "ui/older/screen/SchedulePopups.h"
#include "ui/older/social/FriendUIContainer.h"

namespace {
constexpr auto Two = enum_BtnType::TwoBtn;
Callback<void(bool)> Telling(TestPage& page) {
    // The dialog answers after this function has returned, so the lambda refers to the page
    // itself. A reference to a local variable would no longer be valid by then.
    return {&page, [&page](bool yes) { page.Tell(yes ? "yes" : "no"); }};
}
} // namespace

// --- Questions

static void AskText(TestPage& page) {
    // Only the text comes back here, without a yes or no.
    OlderDialog().SetConfirm_Input(Two, "문파원에게 남길 말",
                                   {&page, [&page](const std::string& text) { page.Tell(text); }});
}
static void AskJoining(TestPage& page) {
    OlderDialog().SetConfirm_MunpaSet(
        Two, page.Number(0), page.Number(1),
        {&page, [&page](int join, int recruit) { page.Tell(fmt::format("{} {}", join, recruit)); }}, "문파 관리");
}
static void AskRank(TestPage& page) {
    // The clan's level and its elders are fixed samples; only the two numbers around the name come
    // from the page.
    constexpr int ClanLevel = 3, Elders = 1;
    LargerOlderDialog().SetConfirm_Class(
        Two, ClanLevel, page.Number(0), "장보고", page.Number(1), Elders,
        {&page, [&page](bool yes, int rank) { page.Tell(fmt::format("{} {}", yes, rank)); }});
}
static void ShowAttendance(TestPage& page) {
    LargerOlderDialog().SetConfirm_Att(enum_BtnType::OneBtn, page.Number(0), Telling(page));
}
static void OfferQuest(TestPage& page) {
    LargerOlderDialog().SetConfirm_MQuestAccept(page.Number(0), Telling(page));
}
static void ChooseGrade() {
    // No callback is passed, so the page doesn't hear which grade was chosen.
    LargerOlderDialog().SetConfirm_StatsByLevel();
}
static void FadeIn() {
    // The numbers are the alpha at the start and at the end, which is why FadeOut passes them the
    // other way round.
    LargerOlderDialog().AlphaProcessOn(0, 1);
}
static void FadeOut() {
    LargerOlderDialog().AlphaProcessOff(1, 0);
}

// --- The clan

static ConfirmManager3& ClanDialog() {
    // The older windows must exist before this is called. Each call also brings the dialog into
    // view, so use it to show something, not merely to look at the dialog.
    ConfirmManager3& dialog = *Game().PlayUIManager_->ConfirmManager3_;
    UICon::ComeIntoView(dialog.Object());
    return dialog;
}
static void ShowIntroduction(TestPage& page) {
    ClanDialog().SetConfirm_IntroNotice(Two, "함께 걷는 문파입니다.", "저녁에 모입니다.",
                                        {&page, [&page](bool yes, const std::string& intro, const std::string& notice) {
                                             page.Tell(fmt::format("{} {} / {}", yes, intro, notice));
                                         }});
}
static void ShowHistory() {
    // One entry for each kind of event, from 1 up to and including RubiesGiven. An event added
    // behind that one isn't shown until the size here names it instead.
    std::array<MunpaLog, ToInt(ClanEvent::RubiesGiven)> log;
    for (size_t i = 0; i < log.size(); ++i) {
        // Kinds count from 1 and the array from 0: i = 0 gives kind 1, and the last i gives
        // RubiesGiven itself.
        log[i].type = static_cast<int>(i) + 1;
        log[i].time = Game().GetTImestampNowRealTime();
        log[i].var = 3;
        log[i].name = "장보고";
    }
    ClanDialog().SetConfirm_History(enum_BtnType::OneBtn, log);
}

// --- Rewards

static ConfirmManager_RewardItem& Reward() {
    // Unlike ClanDialog, this doesn't bring the dialog into view, but leaves that to the methods
    // called on it.
    return *Game().PlayUIManager_->ConfirmManager_RewardItem_;
}
static void ShowQuestReward(TestPage& page) {
    // The callback is empty, so the page isn't told when the dialog calls it.
    Reward().SetConfirm_QuestReward(page.Number(0), [] {});
}
static void RewardFadesIn() {
    Reward().AlphaProcessOn(0, 1);
}
static void RewardFadesOut() {
    Reward().AlphaProcessOff(1, 0);
}
static void ShowCollection() {
    Game().PlayUIManager_->ConfirmManager_StatResult_->SetConfirm_SinSuSuJib(nullptr, "신수 수집", "네 방위의 신수",
                                                                             "힘 +3");
}

// --- Notices on the screen

template <typename Panel>
static Panel& Popup(const char* name) {
    // There is one such variable for each type of Panel, not for each name. Two names with the
    // same Panel would therefore share the panel that was made first, and the second name would be
    // ignored.
    static Ref<Panel> panel;
    // Made on the first press and kept for the later ones, as a child of the main screen.
    if (!panel) panel = Templates::Make<Panel>(name, &Game().PlayUIManager_->MainUIContainer_->Object());
    return *panel;
}
static void ShowPush() {
    Popup<ForegroundPushManager>("ForegroundPushManager")
        .SetPush("알림", "곧 점검이 시작됩니다.|안전한 곳으로 이동하세요.");
}
static void ShowEvent() {
    Popup<EventScheduleManager>("EventScheduleManager").SetPush("이벤트", "등불 축제가 시작되었습니다.");
}
static void FadeWarning() {
    MainUIContainer& screen = *Game().PlayUIManager_->MainUIContainer_;
    static constexpr const char* Own = "FadeWarning"; // a label of its own, since it stays transparent afterwards
    SceneObject& warning = screen.Text_PKMap->Object();
    // The copy goes beside the original, under the same parent. Its name is what finds it again,
    // so a second press fades the same copy instead of adding another. The original label, which
    // the game uses, stays untouched.
    if (!screen.Object().FindBelow(Own)) SceneObject::Copy(&warning, warning.Parent())->SetName(Own);
    screen.StartFadeIn(Own);
}

// --- Others

// Shows the first thing that lies in the storage.
static void DetailOpen_Warehouse(TestPage& page) {
    SceneObject& layer = page.Object();
    // The search includes hidden children, so details that were closed are used again and no
    // second panel is made.
    Ref<InnerDetailUIContainer> details = layer.GetComponentInChildren<InnerDetailUIContainer>(true);
    if (!details) {
        details = Templates::Make<InnerDetailUIContainer>("InnerDetailUIContainer", &layer);
        RectTransform& place = *details->Object().Rectangle(); // beside the page
        // The anchor is the page's upper right corner and the pivot the panel's upper left one, so
        // the upper edges are level and the panel begins 10 to the right of the page. Beside a
        // page 400 wide, it starts at 410.
        place.SetAnchor({1, 1});
        place.SetPivot({0, 1});
        place.SetAnchoredPosition({10, 0});
    }
    // Details found again may have been hidden since the last press.
    details->Object().SetActive(true);
    const auto& stored = Game().warehouseItems_New;
    // An empty storage has no first entry to read, so 0 is passed as the key instead.
    details->DetailOpen_Warehouse(stored.Empty() ? 0 : stored.begin()->Key);
}
static void AcceptError() {
    Game().PlayUIManager_->FriendUIContainer_->AcceptError();
}
static void AskToConnect() {
    // This only shows the inner part of the window; the test itself does nothing to the
    // connection.
    Game().PlayUIManager_->ReconnectUICon_->InnerContainer->SetActive(true);
}

// Tests that read the page's numbers, tell a result or place something beside the page take a
// TestPage; the others take nothing.
static const DeveloperTests olderDialogs("OlderDialogTests", {{"글 입력", AskText},
                                                              {"문파 가입 방식", AskJoining},
                                                              {"문파 계급", AskRank},
                                                              {"문파 출석표", ShowAttendance},
                                                              {"퀘스트 설명", OfferQuest},
                                                              {"등급 선택", ChooseGrade},
                                                              {"천천히 나타나기", FadeIn},
                                                              {"사라지기", FadeOut},
                                                              {"문파 소개", ShowIntroduction},
                                                              {"문파 기록", ShowHistory},
                                                              {"퀘스트 보상", ShowQuestReward},
                                                              {"보상 나타나기", RewardFadesIn},
                                                              {"보상 사라지기", RewardFadesOut},
                                                              {"신수 수집", ShowCollection},
                                                              {"알림 창", ShowPush},
                                                              {"이벤트 창", ShowEvent},
                                                              {"화면 글 흐리기", FadeWarning},
                                                              {"이벤트 알림", [] { Game().PlayUIManager_->SetPush(); }},
                                                              {"창고 아이템 정보", DetailOpen_Warehouse},
                                                              {"친구 요청 지우기", AcceptError},
                                                              {"다시 연결", AskToConnect}});
