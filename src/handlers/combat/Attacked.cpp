/*
 * Answers a player's attack in two steps: it clicks the PK button of the main screen where
 * fighting is possible, then starts the dungeon hold. Without the setting, neither happens.
 */
#include "handlers/combat/Attacked.h"

#include "game/Settings.h"
#include "handlers/combat/Shared.h"
#include "map/MapManage.h"
#include "protocol/enums/Maps.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

void AnswerPlayerKiller() {
    if (!Settings::AutoPK_On.IsOn()) return;
    const Ref<PC> own = OwnCharacter();
    const enum_PVP ground = CurrentGround();
    // Danger ground is enough by itself; other ground counts only in an arena, and safe ground not
    // even there.
    const bool canFight = ground == enum_PVP::DangerGround || (ground != enum_PVP::SafeGround && IsInArena());
    if (const Ref<BaseScreenUI> screen = MainScreen(); screen && !own->IsPkOn && canFight) screen->ClickPK();
    HoldInDungeon();
}
