/*
 * Answers questions about what is on the screen and in the field, always from the state at the
 * moment of the call. Nothing is remembered between calls, so an answer may be outdated a frame
 * later. The checks for a missing manager, game or camera come first, which lets these questions
 * be asked during the sign-in and while loading. EndsThePlay relies on AsksToEnd to tell a
 * harmless agreement from one that ends the game, and FindInView relies on PlaceInView before it
 * looks for what covers the point.
 */
#include "tools/play/Surroundings.h"

#include "engine/App.h"
#include "engine/Driver.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Camera.h"
#include "game/GameMain.h"
#include "game/SceneOrders.h"
#include "game/rules/TutorialRules.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/FrontWindow.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/PCQuitManager.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/dialogs/StartDialogs.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/tutorial/TutorialEditor.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

bool Surroundings::KnowsWayHome() {
    using enum enum_UICon;
    const Ref<UIManager>& windows = UIManager::instance;
    if (!windows || !GameMain::Instance || Scenes::Active() != SceneName::Map || IsLedByTutorial()) return false;
    // A lesson opens its window again, also where it comes after the tutorial.
    const auto lesson = Visible<TutorialEditor>(Tutorial);
    // A lesson that leaves the screen free doesn't stand in the way of the back key, so only one
    // that covers it counts.
    if (lesson && lesson->CoversScreen()) return false;
    // While one of these windows is active, the answer is no. Another window that has to be
    // answered must be added here, or the way home counts as known while it is open.
    static constexpr std::array MustBeAnswered{UICon_Death,
                                               UICon_Death_PartyDungeon,
                                               UICon_Gacha,
                                               UICon_Confirm_SuhoUpGradeResult,
                                               UICon_Confirm_UpgradeResult,
                                               UICon_Confirm_ConnectType};
    return !LoadingUIManager::IsLoadingScreenPlaying() &&
           std::ranges::none_of(MustBeAnswered, [&](enum_UICon kind) { return windows->CheckUIActive(kind); });
}

// Where the player chooses a server, the back key asks it by a notice, which has other questions, too.
static bool AsksToEndAtSignIn() {
    const LoginUIMnanger* login = LoginUIMnanger::Shown();
    // The notice is recognized by its words, compared with the translation of the same key, so the
    // test doesn't depend on the language. It fails if the notice is ever filled from another key.
    return login && IsShown(login->ConfirmManager) &&
           login->ConfirmManager->Text_Content->GetText() ==
               GameMain::GetAutoTranslate("SelectServerManager.Update.111.83");
}
bool Surroundings::AsksToEnd() {
    const Ref<UIManager>& windows = UIManager::instance;
    const bool isAskedInField = windows && windows->ExitMessage && windows->ExitMessage->ActiveInHierarchy();
    return isAskedInField || PCQuitManager::IsAsking() || AsksToEndAtSignIn();
}

std::string Surroundings::NameOfFrontWindow() {
    const Ref<UICon> front = FrontWindow();
    return front ? front->Object().Name() : NoWindow;
}

int Surroundings::ThingNamed(const std::string& word) {
    // A word that reads as a number is returned as it is, without a look into the item table. Only
    // other words are looked up by name.
    if (const std::optional<int> number = ParseNumber<int>(word)) return *number;
    // The word may have several readings; the first one that the table knows wins.
    for (const std::string& name : Driver::ReadingsOf(word))
        if (const int kind = TextDataHolder::GetTextData_ItemInfo().GetItemIndex(name); kind > 0) return kind;
    return 0;
}
std::optional<Vector2> Surroundings::PlaceInView(const Character& figure) {
    if (!Camera::Main()) return {};
    const Vector2 screen = Input::ScreenSize(),
                  point = Camera::Main()->WorldToScreen(figure.centerPos->Position()).XY();
    // On a screen of 1280 by 720, a figure at (1300, 300) is out of view and gives an empty
    // result.
    return Rect{0, 0, screen.X, screen.Y}.Contains(point) ? std::optional(point) : std::nullopt;
}
std::optional<Vector2> Surroundings::FindInView(const std::function<bool(NPC&)>& fits) {
    if (!GameMain::Instance) return {};
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic) {
        const Ref<NPC> npc = object.As<NPC>();
        // The caller's test comes before the work of projecting the figure and searching the
        // interface at its point.
        if (!npc || !fits(*npc)) continue;
        const std::optional<Vector2> point = PlaceInView(*npc);
        const Ref<SceneObject> above = point ? Pointer::TopUnder(*point) : nullptr;
        // The topmost object may be a picture or label inside a button, so its parents are
        // searched, too. Anything else on top doesn't count as a cover.
        const bool isCovered = above && above->GetComponentInParent<Button>();
        // This is the first match in the order of the field's dictionary, not the nearest one.
        if (point && !isCovered) return point;
    }
    return {};
}
bool Surroundings::IsInField() {
    return UIManager::instance && Scenes::Active() == SceneName::Map && !LoadingUIManager::IsLoadingScreenPlaying();
}
bool Surroundings::EndsThePlay(const SceneObject& button) {
    // As the layouts name them. The character can train offline, which ends the client, too.
    static const std::set<std::string, std::less<>> ends = {"Button_Quit", "Button_Offlinemode", "Button_OfflineMode",
                                                            "_Btn_OfflineMode"};
    static const std::set<std::string, std::less<>> agrees = {"Button_Yes", "RightBtn"}; // in questions of all kinds
    constexpr std::string_view ChangesLanguage = "LocManager";
    const std::string& name = button.Name();
    // A message about the connection may lie over the question whether to end.
    const bool answersQuestion = agrees.contains(name) && !button.GetComponentInParent<UICon_ConfirmWin_ConnectType>();
    // A button that ends the play by itself counts at any time. One that merely agrees counts only
    // while the question whether to end is shown: "Button_Yes" in a question about a purchase
    // gives false.
    return ends.contains(name) || name == ChangesLanguage || (answersQuestion && AsksToEnd());
}
