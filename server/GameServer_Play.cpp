// What a player does in the field, and what the client asks for by itself.
#include "game/enums/Dungeons.h"
#include "protocol/Combat.h"
#include "protocol/Items.h"
#include "protocol/Login.h"
#include "protocol/Quests.h"
#include "protocol/World.h"
#include "server/GameServer.h"
#include "server/Looks.h"
#include "server/Player.h"
#include "server/Tablets.h"
#include "tables/ResultCodes.h"

namespace Server {

// Carries out what a player does on a map. Moves, attacks, skills and pick-ups go to the field
// that the session's character stands in, and a move may then lead off the map. Riding and the
// fight mode change the character's state first and then tell the field, so that the news carries
// the new state. The remaining requests concern only the client: settings are kept, an opened
// window is confirmed and errors are logged.
void GameServer::Move(Session& session, const CP_Move& request) {
    Player& player = *session.Playing;
    FieldOf(session).Move(player, request);
    const MapKind& map = world.Maps.at(player.Self->Map);
    // The exit is looked up by the character's own position after the field has handled the move,
    // not by what the client asked for.
    const MapKind::Exit* exit = map.ExitAt(player.Self->At);
    // Inside a dungeon the target of the exit isn't used. The return matters, since LoadMap would
    // otherwise send the character on a second time.
    if (exit && player.Self->Dungeon.Place) return LeavePlace(session); // back to where it was entered
    if (exit) LoadMap(session, exit->Map, exit->To);
}

void GameServer::Attack(Session& session, const CP_Attack& request) {
    FieldOf(session).Attack(*session.Playing, request.dwFieldUnique);
}

void GameServer::UseSkill(Session& session, const CP_Skill& request) {
    FieldOf(session).UseSkill(*session.Playing, static_cast<int>(request.iSkillIndex), request.dwFieldUnique);
}

void GameServer::PickUp(Session& session, const CP_FieldItem_Pickup& request) {
    FieldOf(session).PickUp(*session.Playing, request.uFieldUnique);
}

// Tells the field how the character rides now. Ride calls it after setting Mount, and movement is
// passed on as the client sent it.
void ShowMount(GameServer& server, Session& session, int movement) {
    Hero& hero = *session.Playing->Self;
    SP_Ride news;
    news.uFieldUnique = session.Playing->Id;
    news.iIndex = movement;
    news.i32HorseIndex = MountOf(hero);
    // The look is stored in the same step as it is sent, so Looks keeps what was last shown.
    news.iSkinIndex = hero.Of<Looks>().MountLook = MountLookOf(hero);
    news.i32HorseFlag = hero.HasFlag && hero.OwnClan;
    server.FieldOf(session).TellAbout(news.uFieldUnique, news);
}
void GameServer::Ride(Session& session, const CP_Ride& request) {
    SP_MyRide answer; // getting off and walking always work
    Hero& hero = *session.Playing->Self;
    // A missing mount is reported before an unsuitable map, so a character without a mount gets
    // the general error everywhere.
    if (request.iType != 0)
        answer.iResult = MountOf(hero) == 0                     ? ENUM_ALL_ERROR_FAILED
                         : !world.Maps.at(hero.Map).IsForRiders ? ENUM_ALL_ERROR_WORLD_MAP
                                                                : SUCCESS;
    answer.iType = request.iType;
    session.Send(answer);
    // A refused ride has been answered by now, but it is neither kept nor shown on the field.
    if (answer.iResult != SUCCESS) return;
    hero.Of<Looks>().Mount = request.iType != 0 ? MountOf(hero) : 0;
    ShowMount(*this, session, request.iType);
}

void GameServer::SetPkMode(Session& session, const CP_PK_MODE& request) {
    constexpr uint32_t PkCoolTime = 10'000; // milliseconds
    const DungeonKind* place = session.Playing->Self->Dungeon.Place;
    const bool isLawless = place && place->Type == Enum_DungeonType::Lawnessless;
    // Mode 1 turns fighting on anywhere. Any other mode turns it off, except in a lawless place,
    // where the request changes nothing.
    if (request.i32Mode == 1 || !isLawless) // there it stays on
        session.Playing->FightsPlayers = request.i32Mode == 1;
    const SP_Tendency news = TendencyOf(*session.Playing);
    session.Send(news);
    FieldOf(session).TellAbout(session.Playing->Id, news);
    // This goes by the state after the change and not by the request, so asking for peace in a
    // lawless place still brings the cool time if the mode is on.
    if (!news.pkMode) return;
    SP_PKCool_Appear cool; // nobody attacks and is peaceful again at once
    cool._ui32TimeTick = cool._ui32OriginTimeTick = PkCoolTime;
    session.Send(cool);
}

void GameServer::SaveSettings(Session& session, const CP_Setting& request) {
    // The new settings replace the old ones whole. TellSettings sends them at the next entry and
    // falls back on the start settings only when this list is empty.
    session.Playing->Self->Settings = {request.dwSettings.begin(), request.dwSettings.end()};
    SP_Setting answer;
    answer.dwSettings = request.dwSettings;
    session.Send(answer);
}

void GameServer::OpenWindow(Session& session, const CP_UI_OPEN& request) {
    SP_UI_OPEN answer;
    answer.i32UINumber = request.i32UINumber;
    session.Send(answer);
}

void GameServer::KeepError(Session& session, const CP_ErrorLog& request) {
    Say("{} reports: {}", session.Account, request.strCondition.Text());
}

} // namespace Server
