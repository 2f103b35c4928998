// What a character becomes beside what its job makes of it. On its way the story offers four classes, each with a
// grade, a title and a look. At its end it asks for a way: that of heaven, or that of the ghosts. Whoever goes one is
// of a higher grade, looks like all who go it, and knows its skill: that alone tells the server which way he went.
#pragma once

#include "server/Hero.h"

namespace Server {

// The client's table of models begins with a man and a woman of each class, by PCJob and GENDER_TYPE.
constexpr int BodyOfClass(int job, int gender = 0) {
    return 2 * (job - 1) + 1 + gender;
}

int GradeOf(const Hero& hero); // PCGrade_2914K
int BodyOf(const Hero& hero);  // a row of the same table
int TitleOf(const Hero& hero); // which everybody reads above its name

// As the quest is taken that offers them; anything else changes nothing.
void ChooseClass(GameServer& server, Session& session, int quest, int chosen);

int QuestOfWays(const World& world);                        // the one that asks; 0 none
int ChooseWay(Hero& hero, const QuestKind& quest, int way); // why not, or SUCCESS: he goes it once that quest is paid
void GoWay(GameServer& server, Session& session);           // it is paid

} // namespace Server
