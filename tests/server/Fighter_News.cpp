// What a fighter is told, and what he makes of it.
#include "Fighter.h"

#include "server/Table.h"

// Turns the server's messages into the fighter's picture of the fight. Each tick reads the news
// before and after time is passed. Listen hands the messages to Note, which offers each one to the
// typed note methods, and those keep his life, the known places, the refusals, the marks and the
// end of the fight up to date.
void Fighter::WaitForTick() {
    Listen();
    server.Pass(Tick);
    Listen();
}

void Fighter::Listen() {
    // The answer to this ping closes the round: what the server has said before it is read by
    // then.
    Send(CP_Ping());
    while (const std::string* answer = Next()) {
        if (IdOf(*answer) == SP_Ping::ProtocolId) return;
        Note(IdOf(*answer), *answer);
    }
}

void Fighter::Note(uint16_t id, const std::string& answer) {
    const auto tell = [&](auto note) { TellTo(note, id, answer); };
    tell(&Fighter::NoteLife);
    tell(&Fighter::NoteBlow);
    tell(&Fighter::NoteStep);
    tell(&Fighter::NoteFoeStep);
    tell(&Fighter::NoteArrival);
    tell(&Fighter::NoteLeaving);
    tell(&Fighter::NoteDeath);
    tell(&Fighter::NoteAnnouncement);
    Hear(id, answer);
}

void Fighter::NoteLife(const SP_UpdateMyHP_MP_PC& news) {
    life = news.iCurHP;
    energy = news.iCurMP;
}

void Fighter::NoteBlow(const SP_Attack& news) {
    constexpr int NobodyThere = 5; // so many refusals in a row mean that the boss isn't where he thinks
    if (news.dwFieldUnique == Own.dwFieldUnique)
        refusals = news._result == ENUM_ALL_ERROR_ATTACK_NOT_TARGET ? refusals + 1 : 0;
    // The count isn't reset here, so a sixth refusal in a row brings the boss's place back to the
    // battleground once more.
    if (refusals >= NobodyThere) places[boss] = battleground;
}

void Fighter::NoteStep(const SP_Move& news) { // also comes when a skill carries him to the boss
    if (news.dwFieldUnique != Own.dwFieldUnique) return;
    At = Spot::Of(news._poition);
}

void Fighter::NoteFoeStep(const SP_NPCMove& news) {
    places[news.dwFieldUnique] = Spot::Of(news._position);
}

void Fighter::NoteDeath(const SP_Die& news) {
    const uint32_t dead = news.dwFieldUnique_die;
    places.erase(dead);
    bossHasFallen |= dead == boss;
    isOver |= bossHasFallen || dead == Own.dwFieldUnique;
}

void Fighter::NoteArrival(const SP_NPCAppear& news) {
    places[news.dwFieldUnique] = Spot::Of(news._position);
}

void Fighter::NoteLeaving(const SP_DisAppear& news) {
    if (news.dwFieldUnique != boss)
        places.erase(news.dwFieldUnique);
    else if (!isOver)
        isOver = bossHasGone = true;
}

void Fighter::NoteAnnouncement(const SP_Skill& news) {
    const uint32_t by = news.dwFieldUnique1;
    // Without the first check places[by] below would insert a caster whom he has never seen, at a
    // default spot.
    if (!places.contains(by) || news.Type != SP_Skill::Begins) return;
    const int index = static_cast<int>(news.iSkillIndex);
    const StruckGround& ground = TheWorld().Skills.at(index).At(1).Ground;
    if (!ground.IsThere()) return;
    marks.Add({.Ground = ground,
               .Middle = ground.MiddleOf(places[by], Spot::Of(news._position)),
               .SeenAt = now,
               .EndsAt = now + TheWorld().ClientTable("SkillInfo").Find({{"skill", index}})->Int("time 1")});
}
