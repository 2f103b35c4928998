// Commands for driver scripts that change or check the client itself. They don't need the server.
//
//     define CastleOnOff 0    changes a value of the table Define until the client ends
//     cross                   closes the client's window, as the player does it
//     cut                     breaks the connection, as if the network failed
//     films                   shows the films at the start, which scripts otherwise skip; only as a script's first line
//     films download          starts the film for long downloads, or ends it
//     scenery 0               shows the title with its intro, which scripts otherwise skip, and with that scenery
//     notutorial              ends the tutorial, which would cover the buttons of the script, and shows all buttons
//     developer               shows or hides the developers' panel
//     developer CoolTest      opens or closes that tool of the developers
//     developer view          shows or hides the developers' buttons on the main screen, and their tab in the settings
//     screen 2560 1440        lets a client without a screen act as if it had one of that size
//     show effect EFF_Slash   shows an effect at the player's character; an endless one stays until the next
//     show mount 42           lets the character ride the mount of that tablet; 0 gets off, "flag" adds his clan's
//     show form 101           transforms the character; 0 turns it back
//     checktables             writes mistakes in the tables into the log, and fails if there are any
//     checkeffects            writes effects that never end into the log, and fails if there are any
//     countobjects            writes the number of objects into the log
#include "engine/App.h"
#include "engine/Clock.h"
#include "engine/Display.h"
#include "engine/Driver.h"
#include "game/GameOption.h"
#include "handlers/NetworkProcess.h"
#include "map/EffectEndEvent.h"
#include "net/CNetworkManager.h"
#include "protocol/enums/FieldActions.h"
#include "protocol/enums/QuestActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tools/DeveloperTools.h"
#include "tools/DriverWords.h"
#include "tools/debug/PoolChecks.h"
#include "ui/films/FilmPlayer.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/login/LoginBgEffects.h"
#include "ui/older/PlayUIManager.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
using namespace DriverWords;

// --- How the client runs

std::string Define(Arguments words) {
    if (words.Count() != 2) return "there is nothing to define";
    TextDataHolder::GetTextData_Define().m_dicTextData_Define.Set(words[0], words[1]);
    return "";
}
std::string Cross(Arguments) {
    App::CloseWindow();
    return "";
}
std::string Cut(Arguments) {
    if (!IsConnected()) return "there is no connection";
    Game().networkMain->network_manager->disconnect();
    return "";
}

std::string ShowFilms(Arguments words) {
    LoadingUIManager::ShowsFilms = true;
    if (words.Empty()) return "";
    const Ref<LoadingUIManager> screen = LoadingUIManager::instance;
    if (!screen || !screen->BundleVideoPlayer) return "there is nothing to show it on";
    const bool ends = screen->BundleVideoPlayer->Object().ActiveInHierarchy();
    screen->Object().SetActive(!ends);
    if (ends)
        screen->StopBundleVideo();
    else
        screen->PlayBundleVideo();
    return "";
}
std::string ShowScenery(Arguments words) {
    LoginBgEffects::Turn = NumberAt(words, 0);
    LoginBgEffects::HasIntro = true;
    return "";
}
std::string LeaveTutorialOut(Arguments) {
    for (const auto& [index, quest] : TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New)
        if (quest->iQuest_Tutorial == QuestTutorial::Leads) quest->iQuest_Tutorial = 0;
    return "";
}

std::string ShowDevelopers(Arguments words) {
    if (At(words, 0) == "view" && GameMain::Instance && UIManager::instance->BaseScreenUI_) {
        Game().gameOption->OnViewDebug = !Game().gameOption->OnViewDebug;
        UIManager::instance->BaseScreenUI_->SetTestButtonCon(true);
        return "";
    }
    if (!words.Empty()) return DeveloperTools::Toggle(words[0]);
    if (!UIManager::instance || !Game().PlayUIManager_ || !Game().PlayUIManager_->TestUIContainer)
        return "there is no such panel yet";
    const Ref<SceneObject> panel = Game().PlayUIManager_->TestUIContainer;
    panel->SetActive(!panel->ActiveSelf());
    return "";
}

std::string PretendScreen(Arguments words) {
    static bool isPretended = false;
    DisplayState& display = Display();
    const int width = NumberAt(words, 0), height = NumberAt(words, 1);
    if (width <= 0 || height <= 0) return "a screen needs a width and a height";
    if (display.CanChange() && !isPretended) return "there is a real screen";
    isPretended = true;
    display.Width = width;
    display.Height = height;
    static std::pair<int, int> window{1280, 720};
    display.Changer = [](int wide, int high, DisplayState::ScreenMode) { window = {wide, high}; };
    display.WindowSize = [] { return window; };
    return "";
}

// --- Looks of the player's character that otherwise only the server can cause

std::string ShowEffect(const Ref<PC>& own, const std::string& name) {
    static Ref<EffectEndEvent> lasting;
    if (lasting && lasting->charOn) lasting->CharPoolEffect("show");
    lasting = Game().GiveEffect(own, name, own->bottomPos->Position());
    if (!lasting) return "effects are switched off";
    if (lasting->WaitTime > 0) lasting = nullptr; // such an effect ends on its own
    return "";
}
std::string ShowMount(const Ref<PC>& own, int tablet, bool hasFlag) {
    constexpr int LowerLeft = 3; // the direction in which the character looks on the screen
    own->isFlagOn = hasFlag;
    own->ClearTask();
    own->ForceDirection(LowerLeft);
    if (tablet != 0) Game().imapae_Skin = tablet; // the flag depends on the chosen look of the mount
    Game().networkProcess->ApplyRide(own->unique, tablet != 0 ? RideOrder::GetOn : RideOrder::GetOff, tablet, tablet,
                                     hasFlag);
    return "";
}
std::string ShowForm(const Ref<PC>& own, int form) {
    if (form == 0)
        Game()._FieldObjectManage->RevertCharTransform(own->unique, Game().MyOriginPcIndex());
    else
        Game()._FieldObjectManage->CharTransform(own->unique, {.Form = form});
    return "";
}
std::string Show(Arguments words) {
    const Ref<PC> own = OwnCharacter();
    if (!own) return "no character is in the game yet";
    const std::string what = At(words, 0);
    if (what == "effect") return ShowEffect(own, At(words, 1));
    if (what == "mount") return ShowMount(own, NumberAt(words, 1), At(words, 2) == "flag");
    if (what == "form") return ShowForm(own, NumberAt(words, 1));
    return "there is nothing of that kind to show";
}

// --- Checks

std::string CheckTables(Arguments) {
    if (!GameMain::Instance || !Game().SkillManage_) return "no character is in the game yet";
    const int findings = TextDataHolder::GetTextData_QuestInfo().CheckTextdata();
    return findings == 0 ? "" : fmt::format("{} entries of the tables lead nowhere; the log names them", findings);
}
std::string CheckEffects(Arguments) {
    if (!GameMain::Instance || !Game().EffectPoolManager) return "there are no effects yet";
    const int findings = PoolChecks::CheckPoolItemHaseffectEndEvent();
    return findings == 0 ? "" : fmt::format("nothing ends {} effects; the log names them", findings);
}
std::string CountObjects(Arguments) {
    if (!GameMain::Instance) return "the game hasn't begun yet";
    PoolChecks::CheckPoolItem();
    return "";
}

constexpr std::pair<const char*, std::string (*)(Arguments)> clientCommands[] = {{"define", Define},
                                                                                 {"cross", Cross},
                                                                                 {"cut", Cut},
                                                                                 {"films", ShowFilms},
                                                                                 {"scenery", ShowScenery},
                                                                                 {"notutorial", LeaveTutorialOut},
                                                                                 {"developer", ShowDevelopers},
                                                                                 {"screen", PretendScreen},
                                                                                 {"show", Show},
                                                                                 {"checktables", CheckTables},
                                                                                 {"checkeffects", CheckEffects},
                                                                                 {"countobjects", CountObjects}};
const bool areClientCommandsKnown = [] {
    for (const auto& [name, run] : clientCommands) Driver::AddCommand(name, run);
    return true;
}();
} // namespace
