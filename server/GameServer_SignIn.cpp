// From the first message of a client to the list of servers.
#include "protocol/Login.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/LoginAnswers.h"
#include "server/Channels.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/Player.h"
#include "server/field/Offline.h"

namespace Server {

// With this token a player comes back after a lost connection. Some hunt for days without a break.
static constexpr int64_t CharTokenSeconds = 7 * Days::Day;

// Whoever plays has to leave his map before he signs in or chooses a server.
static constexpr std::string_view StillPlays = "signs in while he plays";

// The client gets its own tick back. Where the world follows the pings, the steps that are due run
// before the answer goes out.
void GameServer::Ping(Session& session, const CP_Ping& request) {
    if (followsPings) FollowClient(request._Tick);
    SP_Ping answer;
    answer._Tick = request._Tick;
    session.Send(answer);
}
// Runs the world in whole steps up to the client's tick. What is less than a step stays for the
// next ping: if a step were 50 ms and 120 ms had passed, two would run and 20 ms would be left.
void GameServer::FollowClient(uint32_t tick) {
    constexpr uint32_t Longest = Days::Hour * 1000; // no client pauses so long between two pings
    // The order matters: the ticks are unsigned, and a smaller tick would wrap to a huge
    // difference.
    const bool isSameClock = tick >= followed && tick - followed <= Longest;
    // With both equal the loop below runs no step, so a jump of the clock isn't made up for.
    if (!isSameClock) followed = tick; // another client has started, or this one anew
    for (; tick - followed >= StepMs; followed += StepMs) Step(StepMs);
}

// Sessions that are merely connected don't count. Expel sets a session back to that stage, so one
// that was thrown out isn't found again, though it still has its account name.
Session* GameServer::OtherOf(const Session& session, const std::string& account) const {
    for (const auto& other : sessions)
        if (other.get() != &session && other->At > Stage::Connected && other->Account == account) return other.get();
    return nullptr;
}

// Who may come in. The account is that of the token, if it has one.
GameServer::Admission GameServer::WhoComes(const std::string& token) const {
    // The answers for Login and CharToken both start from the set faults, and each of the two
    // callers reads its own.
    Admission comer{.Account = accounts.Passes().AccountOf(token, TokenClock()),
                    .Login = faults.Login,
                    .Return = faults.Token,
                    .LockedUntil = Clock() + Days::Hour,
                    .Why = "비정상 이용"};
    // Without an account neither answer may stay accepted, because the callers use the name
    // without another test once they see Accepted.
    if (!comer.Account) {
        comer.Login = LoginAnswer::TokenRefused;
        comer.Return = TokenAnswer::CutOff;
    }
    return comer;
}

void GameServer::Login(Session& session, const CP_Login& request) {
    if (session.Playing) return CutOff(session, StillPlays);
    // With this fault the client gets no answer at all.
    constexpr int Silence = -1;
    if (faults.Login == Silence) return;
    const Admission comer = WhoComes(request.token.Text());
    const std::optional<std::string>& name = comer.Account;
    SP_Login answer;
    answer.byResult = comer.Login;
    // The name is read only after the sign-in was accepted, since it may be empty otherwise.
    // KillDuplicate can end the other session, and then a new try gets past this.
    if (comer.Login == LoginAnswer::Accepted && OtherOf(session, *name)) answer.byResult = LoginAnswer::InUse;
    if (answer.byResult != LoginAnswer::Accepted) {
        // Sent with every refusal, whatever the reason.
        answer._ui32AccountLockTime = comer.LockedUntil;
        answer.wcLockComment = comer.Why;
        return session.Send(answer);
    }
    Account& account = accounts.Of(*name);
    // A new sign-in forgets the character that was in play, so CharToken doesn't lead back to it
    // unless it is set again.
    account.InPlay = 0;
    answer.dwAccountUID = account.Id;
    answer.i16AccCharCount = static_cast<int16_t>(account.Heroes.Count());
    session.Account = *name;
    session.At = Stage::LoggedIn;
    session.Send(answer);
    SP_JWT token;
    // Issued by the same clock that WhoComes reads the token with.
    token.szJWT = accounts.Passes().Issue(*name, TokenClock() + CharTokenSeconds);
    session.Send(token);
}

void GameServer::CharToken(Session& session, const CP_CharToken& request) {
    if (session.Playing) return CutOff(session, StillPlays);
    const Admission comer = WhoComes(request.token.Text());
    const std::optional<std::string>& name = comer.Account;
    SP_CharToken answer;
    answer.iResult = comer.Return;
    session.Send(answer);
    // A refused client has its answer by now, and its session keeps its stage and account.
    if (answer.iResult != TokenAnswer::Accepted) return;
    session.Account = *name;
    session.At = Stage::SignedIn;
    // The old connection of the same player may not have ended yet.
    if (Session* old = OtherOf(session, *name)) Expel(*old);
    Account& account = accounts.Of(*name);
    // Read after the old session was expelled, so the character has left there before Enter brings
    // it in here.
    const std::shared_ptr<Hero> left = accounts.Numbered(account.InPlay);
    // Cleared whether the player goes back or not; the pointer above keeps the character for
    // Enter.
    account.InPlay = 0;
    if (left && request.iType == request.WasHeld) {
        // The way back skips the choice of a server, so the channel has to come from the
        // character.
        session.Channel = left->Channel;
        return Enter(session, left);
    }
    SendServerList(session);
}

// The token alone names the account, for the sender hasn't signed in yet. If nobody else is signed
// in with it, the answer keeps the result it starts with.
void GameServer::KillDuplicate(Session& session, const CP_DuplicateKill& request) {
    SP_DuplicateKill answer;
    std::optional<std::string> name = accounts.Passes().AccountOf(request.token.Text(), TokenClock());
    if (!name)
        answer.iResult = ENUM_ALL_ERROR_FAILED;
    else if (Session* other = OtherOf(session, *name)) {
        SP_Close news;
        news.iType = CloseReason::OtherDevice;
        // The reason has to go out before Expel closes the connection.
        other->Send(news);
        Expel(*other);
    }
    session.Send(answer);
}

void GameServer::Expel(Session& session) {
    // Leaving comes first, while the session still has its player and stage.
    if (session.Playing) Leave(session);
    session.At = Stage::Connected;
    session.Close();
}

void GameServer::ServerList(Session& session, const CP_Get_ServerList&) {
    SendServerList(session);
}

// Sends one message for each channel. The same object is filled again each time, and curChannel
// counts up to totalCnt.
void GameServer::SendServerList(Session& session) {
    const Account& account = accounts.Of(session.Account);
    SP_ChannelInfo info;
    // Stays selected for an account without characters.
    info.SelectedServer = Channels[0].Index;
    uint32_t playedAt = 0;
    // The server of the character made or saved last is selected. At equal times the later one in
    // the list wins.
    for (const auto& hero : account.Heroes)
        if (const uint32_t at = std::max(hero->MadeAt, hero->SavedAt); at >= playedAt) {
            playedAt = at;
            info.SelectedServer = hero->Channel;
        }
    info.totalCnt = static_cast<int>(std::size(Channels));
    for (const Channel& channel : Channels) {
        info.curChannel++;
        info.ChannelInfo.Index = channel.Index;
        info.ChannelInfo.WorldName = channel.World;
        info.ChannelInfo.ServerName = channel.Name;
        const auto heroes = accounts.HeroesOn(account, channel.Index);
        const bool huntsOffline = std::ranges::any_of(heroes, [&](const std::shared_ptr<Hero>& hero) {
            const Away& away = hero->Of<Away>();
            // Since is 0 for who isn't away. With Since 1000 and Most 3600 the hunt counts up to
            // 4599 and is over at 4600.
            return away.Since != 0 && Clock() - away.Since < away.Most;
        });
        info.ChannelInfo.uState = ServerDetail::State.Of(channel.State) |
                                  ServerDetail::IsRecommended.Of(channel.Index == Channels[0].Index) |
                                  ServerDetail::IsNew.Of(channel.IsNew) | ServerDetail::Characters.Of(heroes.Count()) |
                                  ServerDetail::HuntsOffline.Of(huntsOffline);
        session.Send(info);
    }
}

void GameServer::ChooseServer(Session& session, const CP_ChannelSelect& request) {
    if (session.Playing) return CutOff(session, StillPlays);
    SP_ChannelSelect answer;
    // A channel that is unknown or closed overrides the set answer.
    answer.iResult = faults.Choice;
    const Channel* channel = FindChannel(request.channelSelect);
    if (!channel)
        answer.iResult = ServerAnswer::Failed;
    else if (channel->State == ServerState::Closed)
        answer.iResult = ServerAnswer::Closed;
    session.Send(answer);
    if (answer.iResult != ServerAnswer::Chosen) return;
    session.Channel = request.channelSelect;
    session.At = Stage::SignedIn; // until he is admitted, he can't choose a character there
    // Zero means that nobody has to wait; MoveQueue and LeaveQueue keep to the same meaning.
    session.QueueNumber = faults.Queue;
    if (session.QueueNumber > 0)
        TellQueue(session);
    else
        Admit(session);
}

void GameServer::TellQueue(Session& session) {
    SP_LOGIN_READY_QUEUE news;
    news.i32Type = QueueNews::Waiting;
    news.i32QueueNumber = session.QueueNumber;
    session.Send(news);
}

// Each call moves everybody who waits up by one. Number 3 is told 2, then 1, and is admitted at
// the third call.
void GameServer::MoveQueue() {
    for (const auto& session : sessions) {
        // Without this, sessions that don't wait would fall to -1 and be admitted.
        if (session->QueueNumber == 0) continue;
        if (--session->QueueNumber > 0)
            TellQueue(*session);
        else
            Admit(*session);
    }
}

void GameServer::LeaveQueue(Session& session, const CP_LOGIN_READY_QUEUE&) {
    // With 0 MoveQueue passes over the session. Its stage stays the same, so another server can be
    // chosen.
    session.QueueNumber = 0;
    SP_LOGIN_READY_QUEUE answer;
    answer.i32Type = QueueNews::Cancelled;
    session.Send(answer);
}

static const Answers<&GameServer::Ping, &GameServer::Login, &GameServer::CharToken, &GameServer::KillDuplicate>
    strangers(Stage::Connected);
static const Answers<&GameServer::ServerList, &GameServer::LeaveQueue, &GameServer::ChooseServer>
    servers(Stage::SignedIn);

} // namespace Server
