#include "ui/character/jobchange/ClassTicket.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/character/UICon_JobChange.h"
#include "ui/framework/UIManager.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"

namespace {
bool IsForbiddenToday() {
    const TextData_Define& defines = TextDataHolder::GetTextData_Define();
    if (!defines.Has("CantJobChangeDOW")) return false;
    const int today = Game().LocalNow().DayOfWeek();
    for (const std::string& day : Split(defines.Value("CantJobChangeDOW"), "/"))
        if (ParseNumber<int>(day) == today) return true;
    return false;
}

// Takes off all gear in all presets: one item with each request, and then again from the start. At last it changes back
// to the preset `usual` and calls `then`.
void TakeAllOff(int usual, std::function<void()> then) {
    NetworkMain& network = *Game().networkMain;
    const auto goOn = [usual, then](RequestEnd how) {
        if (how == RequestEnd::Answered) TakeAllOff(usual, then);
    };
    const auto changeTo = [&](int preset) {
        Requests::Ask(
            network, [&] { network.SendEquipSetChange(preset); }, goOn);
    };
    for (const auto& [preset, worn] : Game().equipedSet_New)
        for (const auto& [unique, place] : worn) {
            const auto item = Game().inventoryItems_New.Get(unique);
            if (!item) continue;
            if (preset != Game().applyingItemSet) return changeTo(preset);
            return Requests::Ask(
                network, [&] { network.SendDequip_New(item->index, unique); }, goOn);
        }
    if (usual != Game().applyingItemSet) return changeTo(usual);
    then();
}

// The class can't be changed while the character wears anything, whichever preset it is in.
bool IsAnythingWorn() {
    bool isAny = false;
    for (const auto& [preset, worn] : Game().equipedSet_New) isAny |= !worn.Empty();
    return isAny;
}

// True when the class may be changed now. Otherwise a message says why not.
bool MayChangeClass() {
    if (IsOnCastleMap())
        ToastWords("BaseScreenUI.UseItem.2048.81");
    else if (IsForbiddenToday())
        ToastWords("BaseScreenUI.UseItem.2194.76");
    else if (Game().IsWorldServer())
        ToastWords("BaseScreenUI.UseItem.2201.68");
    else if (AutoPlay::IsOn())
        ToastWords("BaseScreenUI.UseItem.2206.68");
    else if (Game().playerControl->AttackButtonStatus())
        ToastWords("BaseScreenUI.UseItem.2211.68");
    else if (!IsInVillage())
        ToastWords("BaseScreenUI.UseItem.2216.68");
    else
        return true;
    return false;
}
} // namespace

void ChangeClassWith(const ItemLiveData_New& ticket) {
    if (ticket.TellIfLocked()) return;
    if (!MayChangeClass()) return;
    const auto open = [unique = ticket.unique] {
        UIManager::instance->UIOpen(enum_UICon::UICon_JobChange, [unique](enum_UICon opened) {
            if (const auto window = UIManager::instance->Find<UICon_JobChange>(opened)) window->Open(unique);
        });
    };
    if (!IsAnythingWorn()) return open();
    GameScreen::Ask(Words("UI.JOBCHANGE.TAKE_OFF"), {&Game(), [open] { TakeAllOff(Game().applyingItemSet, open); }});
}
