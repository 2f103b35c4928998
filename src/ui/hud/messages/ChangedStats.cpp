#include "ui/hud/messages/ChangedStats.h"

#include "engine/Preferences.h"
#include "engine/SceneObject.h"
#include "engine/template/Templates.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/WindowsInSight.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "game/News.h"
#include "game/player/StatChanges.h"
#include "game/texts/TextColours.h"
#include "map/SimpleShaker.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/messages/MsgMover.h"
#include "ui/hud/messages/StatMessage_Management.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/ItemUpgradeTry.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
constexpr const char* PREFS_MESSAGE = "StatMessageType";

std::string LineOf(const Item_GetStr_Diff& change) {
    return StatString().Set_enum_TextColor(TextColours::OfChange(change.GetValue())).GetStr_Diff(change);
}
Ref<WorldMsg_2> OlderList() {
    static Ref<WorldMsg_2> list;
    if (!list) list = Templates::Make<WorldMsg_2>("WorldMsg_2", &UIManager::instance->Object());
    return list;
}
// The list of the newer screen has a sound for each line. All other ways play one sound for what rises and one for what
// falls.
void TellInList(StatMessage_Management& list, const StatFuntion::Stats& changes) {
    List<StatMessage_Management::StatMessage_Value> values;
    for (const auto& [stat, change] : changes) {
        values.Add(StatMessage_Management::StatMessage_Value(LineOf(change)));
        values.Last().Event_On_Use.Add(
            [value = change.GetValue()] { StatMessage_Management::PlayStatChangeSound(value); });
    }
    list.AddList(values);
}
void SoundOnce(const StatFuntion::Stats& changes) {
    bool rises = false, falls = false;
    for (const auto& [stat, change] : changes) {
        rises |= change.GetValue() > 0;
        falls |= change.GetValue() <= 0;
    }
    if (rises) StatMessage_Management::PlayStatChangeSound(1);
    if (falls) StatMessage_Management::PlayStatChangeSound(-1);
}
void Show(const StatFuntion::Stats& changes, const BaseScreenUI& screen, const PC& own) {
    const GameOption& option = *Game().gameOption;
    const auto goes = [chosen = option._iMessageType](ChangedStats::Way way) {
        // Rows are shown only to players who have chosen them.
        if (chosen == ChangedStats::Everywhere) return way != ChangedStats::InRows;
        return chosen == way;
    };
    List<std::string> lines;
    for (const auto& [stat, change] : changes) lines.Add(LineOf(change));
    const bool inList = goes(ChangedStats::InList), isOlder = Game().isOlderScreen;
    if (inList && !isOlder)
        TellInList(*screen.statMessage_Management, changes);
    else
        SoundOnce(changes);
    if (inList && isOlder) OlderList()->AddList(lines);
    if (goes(ChangedStats::OverHead)) screen._MsgMover->AddList(lines);
    if (goes(ChangedStats::Shaking) && own.shaker) own.shaker->WriteMessage(lines, option._iMessageTime);
    if (goes(ChangedStats::InRows)) screen._MsgMover->Report(lines);
}
} // namespace

ChangedStats::Way ChangedStats::Chosen() {
    return static_cast<Way>(std::clamp(Preferences().GetInt(PREFS_MESSAGE, Shaking), 0, int{InRows}));
}
void ChangedStats::Choose(Way way) {
    Preferences().SetInt(PREFS_MESSAGE, way);
    Game().gameOption->_iMessageType = way;
}

bool ChangedStats::IsFieldCovered() {
    if (const auto& older = Game().PlayUIManager_; older && IsShown(older->ItemUpgradeTry_)) return true;
    if (!UIManager::instance) return false;
    for (const auto& [kind, window] : UIManager::instance->dic_UICon)
        if (kind != enum_UICon::Tutorial && window && window->WinType == enum_WindowType::Full &&
            window->Object().ActiveSelf())
            return true;
    // The band that tells how a siege has ended stands where the changes would.
    return UIManager::instance->IsUIConActive(enum_UICon::UICon_Confirm_CastleEnd) || WindowsInSight::IsWindowOpen();
}

void ChangedStats::Tell() {
    const Ref<BaseScreenUI> screen = MainScreen();
    const Ref<PC> own = OwnCharacter();
    if (!own || !screen || !screen->_MsgMover || !screen->statMessage_Management) return;
    // While the older screen still writes lines, or a window covers the field, changes are collected. They are shown
    // later as one sum.
    const bool isTelling = Game().isOlderScreen && OlderList()->IsWriting();
    if (isTelling || IsFieldCovered()) {
        constexpr float Pause = 0.3f;
        Game().CancelDelayed("ChangedStats");
        return Game().After("ChangedStats", Pause, Tell);
    }
    const StatFuntion::Stats changes = StatChanges::Take();
    // When the character comes to a map, the server sends its stats piece by piece: these aren't changes.
    const bool isArriving = LoadingUIManager::IsLoadingScreenPlaying() || LoadingUIManager::IsLoadingProgressShown();
    if (!changes.Empty() && !isArriving) Show(changes, *screen, *own);
}

static const bool changesAreTold = News::Hears(Refresh::Stats, ChangedStats::Tell);
