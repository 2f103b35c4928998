// The two choices that the story offers a character besides its job. In the middle it offers four classes (Hero::Class;
// other files also call the job a class), each with a grade, a title and a look. At the end it asks for a way: that of
// heaven, or that of the ghosts. Each way brings a higher grade, a look and a skill. The server doesn't keep the way
// itself: whoever has its skill has taken it.
#pragma once

#include "protocol/BodyOfJob.h"
#include "server/Hero.h"

namespace Server {

int WayOf(const Hero& hero);   // the way that the character has begun; 0 for none
int GradeOf(const Hero& hero); // a PCGrade_2914K
int BodyOf(const Hero& hero);  // the model: BodyOfJob, or a later row of the same table
int TitleOf(const Hero& hero); // the title that others see above the name

void ChooseClass(GameServer& server, Session& session, int chosen); // does nothing if there is no such class

int QuestOfWays(const World& world); // the quest that asks for a way; 0 for none
// SUCCESS or why not; the way begins once the quest's reward is taken
int ChooseWay(Hero& hero, const QuestKind& quest, int way);
void GoWay(GameServer& server, Session& session); // called when the reward of that quest is taken

} // namespace Server
