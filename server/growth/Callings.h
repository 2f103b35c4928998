// The grade, the title and the model that others see of a character, and the two choices of the story that change them.
// In the middle of the story four callings are offered (Hero::Calling). At the end it asks for a way: that of heaven,
// or that of the ghosts, which also brings a skill. The server doesn't keep the way itself: whoever has its skill has
// taken it.
#pragma once

#include "protocol/BodyOfJob.h"
#include "server/Hero.h"

namespace Server {

int GradeOf(const Hero& hero); // a PCGrade_2914K
int BodyOf(const Hero& hero);  // the model, see BodyOfJob.h
int TitleOf(const Hero& hero); // the title that others see above the name
int WayOf(const Hero& hero);   // the way that the character has begun; 0 for none

void ChooseCalling(GameServer& server, Session& session, int chosen); // does nothing if there is no such calling

int QuestOfWays(const World& world); // the quest that asks for a way; 0 for none
// SUCCESS or why not; the way begins once the quest's reward is taken
int ChooseWay(Hero& hero, const QuestKind& quest, int way);
void GoWay(GameServer& server, Session& session); // called when the reward of that quest is taken

} // namespace Server
