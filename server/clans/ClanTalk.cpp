/*
 * Lets invented clan members answer a player a few seconds after he has written. AnswerInClan
 * chooses the words, and Plan chooses the speaker and stores both with the player's character.
 * Speak looks at these lines each second and has Say send those that are due, only to this player.
 * Nothing is sent at the moment of asking, so a speaker may have left the clan by then.
 */
#include "server/clans/ClanTalk.h"

#include "protocol/Social.h"
#include "protocol/enums/Social.h"
#include "server/Feature.h"
#include "server/clans/Clan.h"

namespace Server {

namespace {
struct ClanWords {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    struct Line {
        uint32_t At = 0, By = 0;
        std::string Words;
    };
    List<Line> Coming;
    uint32_t AnsweredAt = 0;
};

// The pointers lead into clan.Members, so they mustn't be kept; Plan stores the member's number
// instead.
List<Clan::Member*> Mates(const GameServer& server, Clan& clan) {
    List<Clan::Member*> mates;
    for (Clan::Member& member : clan.Members)
        if (!server.accounts.Numbered(member.Unique)) mates.Add(&member);
    return mates;
}
// Lets an invented member say something at a later time. `turn` chooses the member, so that all players hear it from
// the same one.
void Plan(const GameServer& server, Session& session, uint32_t at, uint32_t turn, const std::string& words) {
    Hero& hero = *session.Playing->Self;
    const List<Clan::Member*> mates = hero.OwnClan ? Mates(server, *hero.OwnClan) : List<Clan::Member*>();
    // Without mates the remainder below would divide by zero.
    if (mates.Empty() || at < server.Clock()) return;
    hero.Of<ClanWords>().Coming.Add({at, mates[static_cast<int>(turn) % mates.Count()]->Unique, words});
}

void Say(const GameServer& server, Session& session, const ClanWords::Line& line) {
    Hero& hero = *session.Playing->Self;
    Clan::Member* mate = hero.OwnClan ? hero.OwnClan->Find(line.By) : nullptr;
    if (!mate) return; // this member has left the clan
    mate->LeftAt = 0;  // he comes into the game to say it, and stays
    SP_Chat said;
    said.uDetail = static_cast<uint32_t>(enum_ChatType::Guild);
    said.uTime = server.Clock();
    said.Name = mate->Name;
    said.Msg = line.Words;
    session.Send(said);
}
void Speak(GameServer& server, Session& session) {
    List<ClanWords::Line>& coming = session.Playing->Self->Of<ClanWords>().Coming;
    const auto isDue = [&](const ClanWords::Line& line) { return server.Clock() >= line.At; };
    for (const ClanWords::Line& line : coming)
        if (isDue(line)) Say(server, session, line);
    // Lines whose speaker has left go too, unsaid.
    coming.RemoveAll(isDue);
}
const EachSecond clanTalk(Speak);
} // namespace

void AnswerInClan(GameServer& server, Session& session) {
    constexpr uint32_t Thinks = 4, Rest = 30;
    constexpr std::array answers{"네, 저 여기 있어요!", "오늘도 힘내요.", "토벌 가실 때 불러 주세요!",
                                 "필요한 게 있으면 말씀하세요."};
    ClanWords& words = session.Playing->Self->Of<ClanWords>();
    // At 1000 the turn is 33, which gives answers[1], said at 1004; of two mates the one at index
    // 1 says it.
    const uint32_t now = server.Clock(), turn = now / Rest;
    if (now < words.AnsweredAt + Rest) return;
    // The rest begins even if Plan finds nobody to speak.
    words.AnsweredAt = now;
    Plan(server, session, now + Thinks, turn, answers[turn % answers.size()]);
}

} // namespace Server
