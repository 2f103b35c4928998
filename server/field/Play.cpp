// The basic requests of a player in the field: walking, fighting, riding, picking up, warping, and the client's
// settings.
#include "protocol/Combat.h"
#include "protocol/Items.h"
#include "protocol/Login.h"
#include "protocol/Quests.h"
#include "protocol/RideTerms.h"
#include "protocol/World.h"
#include "protocol/enums/Dungeons.h"
#include "protocol/enums/FieldActions.h"
#include "server/Feature.h"
#include "server/Player.h"
#include "server/dungeons/Places.h"
#include "server/field/Looks.h"
#include "server/field/Villains.h"
#include "server/field/Ways.h"
#include "server/growth/TabletState.h"
#include "server/growth/Tablets.h"
#include "server/social/Switches.h"
#include "tables/ResultCodes.h"

namespace Server {

// The field handles the step first, and the exit is then looked up by the place where the hero
// stands after it. Looking it up earlier would test the tile he is leaving.
static void Move(GameServer& server, Session& session, const CP_Move& request) {
    Player& player = *session.Playing;
    server.FieldOf(session).Move(player, request);
    const MapKind::Exit* exit = server.world.Maps.at(player.Self->Map).ExitAt(player.Self->At);
    // ReachGoal is asked only on an exit tile. If it returns true, the exit does nothing more and
    // the player stays on this map.
    if (!exit || Places::ReachGoal(server.world, player.Self->Dungeon, DailyDungeon_Type::Escape)) return;
    // This has to come before the exile test and LoadMap: inside a dungeon the exit's own target
    // is ignored, and being exiled doesn't keep anybody in.
    if (player.Self->Dungeon.Place) return Places::LeavePlace(server, session); // to where he has come from
    if (IsExiled(*player.Self)) return server.Refuse(session, ENUM_ALL_ERROR_WARP_OUT_FAIL);
    server.LoadMap(session, exit->Map, exit->To);
}

// The order is check, answer, pay, load. A refused warp costs nothing, and the client has its
// answer before the new map is loaded.
static void Warp(GameServer& server, Session& session, const CP_Warp& request) {
    Player& player = *session.Playing;
    auto warp = server.world.Warps.find(request.iWarpIndex);
    SP_Warp answer;
    // The test against end() must stay first, because the next one reads the entry. An entry whose
    // map isn't in Maps is refused like an unknown index.
    if (warp == server.world.Warps.end() || !server.world.Maps.contains(warp->second.Map) ||
        !MayBeLed(player, server.world))
        return session.Send(answer, ENUM_ALL_ERROR_WARP_FAILED_ERROR);
    const int price = PriceOfWay(*player.Self, server.world, warp->second.Price, warp->second.Map);
    // This only tests the purse; the coins are taken below, once the result is known to be
    // SUCCESS.
    if (!CanPay(*player.Self, Currency::Coins, price)) answer.iResult = ENUM_ALL_ERROR_WARP_MONEY_ERROR;
    session.Send(answer);
    if (answer.iResult != SUCCESS) return;
    Pay(player, Currency::Coins, price);
    server.LoadMap(session, warp->second.Map, warp->second.To);
}

static void Attack(GameServer& server, Session& session, const CP_Attack& request) {
    server.FieldOf(session).Attack(*session.Playing, request.dwFieldUnique);
}

static void UseSkill(GameServer& server, Session& session, const CP_Skill& request) {
    // KnockBack arrives as a skill index but has its own method in the field, so it is sorted out
    // before the index is used as that of a skill.
    if (request.iSkillIndex == CP_Skill::KnockBack)
        return server.FieldOf(session).KnockBack(*session.Playing, request.dwFieldUnique);
    server.FieldOf(session).UseSkill(*session.Playing, static_cast<int>(request.iSkillIndex), request.dwFieldUnique);
}

static void PickUp(GameServer& server, Session& session, const CP_FieldItem_Pickup& request) {
    server.FieldOf(session).PickUp(*session.Playing, request.uFieldUnique);
}

static void TellLife(GameServer& server, Session& session, const CP_ClickNPC& request) {
    server.FieldOf(session).TellLife(*session.Playing, request.dwFieldUnique);
}

// Why he can't get on his mount, or SUCCESS.
static int WhyNotRide(const GameServer& server, const Player& player) {
    const Hero& hero = *player.Self;
    const int tablet = MountOf(hero);
    const bool isStunned = IsStunned(player, server.world);
    // The leading :: is needed, as this function would otherwise hide the shared one of the same
    // name. Without a mount the tablet is 0, so its rank isn't looked up and counts as 0.
    const char* why = ::WhyNotRide({.IsStunned = isStunned,
                                    .HasMount = tablet != 0,
                                    .Rank = tablet != 0 ? TabletRulesOf(server).Tablets.at(tablet).Rank : 0,
                                    .Ground = server.world.Maps.at(hero.Map).LeastMount});
    if (!why) return SUCCESS;
    // The text in why is only tested for null; the code is chosen again here. Being stunned goes
    // first: a stunned hero without a mount gets the debuff code, and the map is blamed only when
    // neither applies.
    if (isStunned) return ENUM_ALL_ERROR_MOVE_TILE_MOVE_DEBUFF;
    return tablet == 0 ? ENUM_ALL_ERROR_FAILED : ENUM_ALL_ERROR_WORLD_MAP;
}
static void Ride(GameServer& server, Session& session, const CP_Ride& request) {
    SP_MyRide refusal;
    if (request.iType != RideOrder::GetOff) // getting off is always possible
        refusal.iResult = WhyNotRide(server, *session.Playing);
    // Only a refusal is sent from here. For getting off, iResult still has its initial value,
    // which passes as SUCCESS.
    if (refusal.iResult == SUCCESS) return SetRiding(server, session, request.iType);
    refusal.iType = request.iType;
    session.Send(refusal);
}

static void SetPkMode(GameServer& server, Session& session, const CP_PK_MODE& request) {
    constexpr uint32_t PkCoolTime = 10'000; // milliseconds
    // Place is null outside dungeons, so it is tested before its type is read.
    const DungeonKind* place = session.Playing->Self->Dungeon.Place;
    const bool isLawless = place && place->Type == Enum_DungeonType::Lawnessless;
    const bool wantsToFight = request.i32Mode == 1;
    // In a lawless dungeon the mode can't be switched off.
    if (wantsToFight || !isLawless) session.Playing->FightsPlayers = wantsToFight;
    // Built after the change, so it tells the mode that really holds. With i32Mode 0 in a lawless
    // dungeon, FightsPlayers keeps its value and the client learns that.
    const SP_Tendency news = TendencyOf(*session.Playing);
    session.Send(news);
    server.FieldOf(session).TellAbout(session.Playing->Id, news);
    if (!news.pkMode) return;
    SP_PKCool_Appear cool; // tells the client that the mode can't be switched off again at once
    cool._ui32TimeTick = cool._ui32OriginTimeTick = PkCoolTime;
    session.Send(cool);
}

static void SaveSettings(GameServer&, Session& session, const CP_Setting& request) {
    session.Playing->Self->Settings = {request.dwSettings.begin(), request.dwSettings.end()};
    SP_Setting answer;
    answer.dwSettings = request.dwSettings;
    session.Send(answer);
}

static void OpenWindow(GameServer& server, Session& session, const CP_UI_OPEN& request) {
    SP_UI_OPEN answer;
    answer.i32UINumber = request.i32UINumber;
    if (IsWindowLocked(server, request.i32UINumber)) answer.i32Result = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
}

static void KeepError(GameServer& server, Session& session, const CP_ErrorLog& request) {
    // The client's text is passed as an argument, not as the format, so braces in it are printed
    // as they are.
    server.Say(session, "reports: {}", request.strCondition.Text());
}

static const Answers<KeepError> requestsWhileConnected(Stage::Connected);
static const Answers<SaveSettings, OpenWindow, Ride> requestsWhileLoading(Stage::Loading);
// A handler takes effect only through one of these lists, so a new one must be added to the list
// of its stage.
static const Answers<Move, Attack, UseSkill, PickUp, TellLife, Warp, SetPkMode> requestsWhilePlaying(Stage::Playing);

} // namespace Server
