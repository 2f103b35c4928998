// What a fighter is told, and what he makes of it.
#include "Fighter.h"

#include "server/Table.h"

void Fighter::WaitForTick() {
    Listen();
    server.Pass(Tick);
    Listen();
}

void Fighter::Listen() {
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
    tell(&Fighter::NoteLesson);
    tell(&Fighter::NoteDeath);
    tell(&Fighter::NoteCompanion);
    tell(&Fighter::NoteState);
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
    if (refusals >= NobodyThere) places[boss] = battleground;
}

void Fighter::NoteStep(const SP_Move& news) { // also comes when a skill carries him to the boss
    if (news.dwFieldUnique != Own.dwFieldUnique) return;
    At = Spot::Of(news._poition);
    const auto comes = [&](const Mark& mark) { return mark.Has(At) && now + Tick < mark.EndsAt; };
    if (news._result == ENUM_ALL_ERROR_MOVE_TILE_MOVE_DEBUFF && marks.Find(comes)) ++soFar.StepsWhileBound;
}

void Fighter::NoteFoeStep(const SP_NPCMove& news) {
    places[news.dwFieldUnique] = Spot::Of(news._position);
}

void Fighter::NoteLesson(const SP_DeadInfos& news) {
    soFar.Lesson = news.strKillMsg.Text();
}

void Fighter::NoteDeath(const SP_Die& news) {
    const uint32_t dead = news.dwFieldUnique_die;
    places.erase(dead);
    raid.Guards.erase(dead);
    bossHasFallen |= dead == boss;
    isOver |= bossHasFallen || dead == Own.dwFieldUnique;
}

void Fighter::NoteCompanion(const SP_Party_Info& news) {
    if (const auto one = company.find(news.dwMemberUnique); one != company.end()) one->second = news.iValue;
}

void Fighter::NoteState(const SP_DEBUFF& news) { // a dizzy foe does nothing of what it has announced
    const bool isDizzy = news.i32Debuff == Server::BossMove::Dizzy && news.uRemainTime > 0;
    if (isDizzy) marks.RemoveAll([&](const Mark& mark) { return mark.By == news.uFieldUnique; });
}

void Fighter::NoteArrival(const SP_NPCAppear& news) {
    const uint32_t who = news.dwFieldUnique;
    const Spot at = places[who] = Spot::Of(news._position);
    if (news._NpcIndex == RaidStep::Ember) raid.Embers[who] = at;
    if (news._NpcIndex == RaidStep::Stone) raid.Stones[who] = at;
    if (raid.HasGuards && who != boss && TheWorld().Npcs.at(news._NpcIndex).IsMonster) raid.Guards.insert(who);
}

void Fighter::NoteLeaving(const SP_DisAppear& news) {
    constexpr int EarlyMs = 1000; // he goes to the next stone before the boss's shield closes again
    const uint32_t who = news.dwFieldUnique;
    raid.Guards.erase(who);
    raid.Embers.erase(who);
    if (raid.Stones.erase(who) > 0) raid.OpenUntil = now + Server::BossMove::OpenMs - EarlyMs;
    if (who != boss)
        places.erase(who);
    else if (!isOver)
        isOver = bossHasGone = true;
}

List<Server::BossMove> AnnouncedMoves() {
    List<Server::BossMove> moves;
    for (const char* table : {"bossmoves", "raidrules"})
        for (const Server::Table::Row& row : TheWorld().OwnTable(table).Rows())
            moves.Add(Server::MoveOf(TheWorld(), row));
    return moves;
}
namespace {
struct Announced {
    Server::BossMove::Kind Does = Server::BossMove::Strikes;
    bool IsPlain = false; // a move of bosses that is no rule of raids
};
// What a foe announces with this skill. One that isn't in the tables, such as those of castles, just strikes the ground
// that it marks.
Announced AnnouncedBy(int skill) {
    static const auto known = [] {
        std::map<int, Announced> all;
        for (const Server::BossMove& move : AnnouncedMoves()) all[move.Skill].Does = move.Does;
        for (const Server::Table::Row& row : TheWorld().OwnTable("bossmoves").Rows()) {
            const int npc = row.Int("npc"); // 0 stands for any other boss
            const Server::BossMove move = Server::MoveOf(TheWorld(), row);
            if (!move.Traits().IsRule && (npc == 0 || TheWorld().Npcs.at(npc).IsBoss)) all[move.Skill].IsPlain = true;
        }
        return all;
    }();
    const auto found = known.find(skill);
    return found == known.end() ? Announced() : found->second;
}
} // namespace

void Fighter::NoteAnnouncement(const SP_Skill& news) {
    const uint32_t by = news.dwFieldUnique1;
    if (!places.contains(by) || news.Type != SP_Skill::Begins) return;
    const int index = static_cast<int>(news.iSkillIndex);
    const Server::SkillKind::Level& skill = TheWorld().Skills.at(index).At(1);
    const int64_t comesAt = now + TheWorld().ClientTable("SkillInfo").Find({{"skill", index}})->Int("time 1");
    // A plain move of a boss leaves time to cross the ground that it will hit. Who has met any other move keeps off
    // marked ground for the rest of the fight.
    const Announced move = AnnouncedBy(index);
    raid.KeepsOffMarks |= !move.IsPlain;
    switch (move.Does) { // those that hit no ground
    case Server::BossMove::Guards: raid.HasGuards = true; return;
    case Server::BossMove::Watches: raid.WatchesUntil = comesAt; return;
    case Server::BossMove::Mirrors: raid.MirrorsUntil = comesAt; return;
    case Server::BossMove::Gathers:
        raid.SavesSkills = true;
        raid.GathersUntil = comesAt;
        return;
    default: break;
    }
    const Spot target = Spot::Of(news._position);
    if (skill.Ground.IsThere())
        marks.Add({.By = by,
                   .Ground = skill.Ground,
                   .Middle = skill.Ground.MiddleOf(places[by], target),
                   .Target = target,
                   .SeenAt = now,
                   .EndsAt = comesAt});
}
