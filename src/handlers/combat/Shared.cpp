/*
 * Sorts the sides of a fight by their myType and passes on what follows from it: the damage to the
 * death notes, the attacker to the field's list, the hold to the logout limit, and the offers to
 * the main screen. The three type checks accept null, so a character that wasn't found can be
 * passed in.
 */
#include "handlers/combat/Shared.h"

#include "game/GameMain.h"
#include "game/Settings.h"
#include "game/records/DeathNotes.h"
#include "handlers/world/Shared.h"
#include "map/MapManage.h"
#include "protocol/enums/Maps.h"
#include "tables/TextDataHolder.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/Character.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

bool IsOwn(const Ref<Character>& character) {
    return character && character->myType == CharacterType::YOU;
}
bool IsPlayer(const Ref<Character>& character) {
    return character && character->myType == CharacterType::PC;
}
bool IsNPC(const Ref<Character>& character) {
    return character && character->myType == CharacterType::NPC;
}

// Looks the attacker up by id, so it also works if he is out of view; the own clones count like
// the own character.
bool ShowsNumbers(uint32_t who, const Ref<Character>& victim) {
    return IsOwn(victim) || IsOwn(FindCharacter(who)) || Game()._List_CloneUnique.Contains(who);
}

void NoteAttacker(const Character& attacker, uint32_t damage) {
    // A miss or a monster's blow skips the death notes and the battery saving, but the attacker is
    // still listed below.
    if (damage != 0 && attacker.myType == CharacterType::PC) {
        DeathNote::Suffer(attacker.unique, damage);
        if (UIManager::instance) UIManager::instance->CheckSaveModeCancel_ByPK();
    }
    Game()._FieldObjectManage->SetAttackerList(attacker.unique);
}

void HoldInDungeon() {
    constexpr float Hold = 10; // seconds
    // Each call sets the full ten seconds anew; they don't add up.
    Game().m_LogoutLimit = Hold;
}

void OfferOfflinePlay(const Ref<Character>& attacker, const Ref<Character>& victim) {
    if (!IsOwn(attacker) || !IsNPC(victim)) return;
    if (const Ref<BaseScreenUI> screen = MainScreen()) screen->OffLineModeOnOff(victim);
}

const TextData_SKillInfo& Skills() {
    return TextDataHolder::GetTextData_SKillInfo();
}

void AnswerPlayerKiller() {
    if (!Settings::AutoPK_On.IsOn()) return;
    const Ref<PC> own = OwnCharacter();
    const enum_PVP ground = CurrentGround();
    // An arena on safe ground doesn't count. The hold below starts even where fighting isn't
    // possible.
    const bool canFight = ground == enum_PVP::DangerGround || (ground != enum_PVP::SafeGround && IsInArena());
    if (const Ref<BaseScreenUI> screen = MainScreen(); screen && !own->IsPkOn && canFight) screen->ClickPK();
    HoldInDungeon();
}
