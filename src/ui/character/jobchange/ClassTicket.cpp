/*
 * Decides whether a ticket for another class can be used now. The tests run from the lock on the
 * ticket through the place, the day and what the character is doing to the equipment it wears, and
 * the first obstacle ends the attempt. If there is none, the window opens and receives the number
 * of the ticket; no request for the change is sent here.
 */
#include "ui/character/jobchange/ClassTicket.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/character/UICon_JobChange.h"
#include "ui/framework/UIManager.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"

namespace {
bool IsForbiddenToday() {
    const TextData_Define& defines = TextDataHolder::GetTextData_Define();
    // Without this entry no day is forbidden. A value of "2/5" forbids the days 2 and 5.
    if (!defines.Has("CantJobChangeDOW")) return false;
    const int today = Game().LocalNow().DayOfWeek();
    for (const std::string& day : Split(defines.Value("CantJobChangeDOW"), "/"))
        if (ParseNumber<int>(day) == today) return true;
    return false;
}

// The class can't be changed while the character wears anything, whichever preset it is in. True if so: then the player
// is told.
bool TellIfWorn() {
    // Stops at the first preset that isn't empty and names only the place of its first item.
    // Nothing is taken off here; the player has to do that himself.
    for (const auto& [preset, worn] : Game().equipedSet_New) {
        if (worn.Empty()) continue;
        const int place = ToInt(worn.begin()->Value);
        GameScreen::Toast(PresetText(preset) + Words("BaseScreenUI.UseItem.2224.62") +
                          Words("ITEM.EQUIP.POS." + std::to_string(place)) + Words("BaseScreenUI.UseItem.2224.145"));
        ToastWords("BaseScreenUI.UseItem.2233.68");
        return true;
    }
    return false;
}

// True when the class may be changed now. Otherwise a message says why not.
bool MayChangeClass() {
    // Only the first obstacle is told. The village test stands last, so the more particular
    // messages before it take precedence.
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
    if (TellIfWorn()) return;
    // The callback gets a copy of the number, so it doesn't depend on the ticket still existing
    // when it runs.
    UIManager::instance->UIOpen(enum_UICon::UICon_JobChange, [unique = ticket.unique](enum_UICon opened) {
        if (const auto window = UIManager::instance->Find<UICon_JobChange>(opened)) window->Open(unique);
    });
}
