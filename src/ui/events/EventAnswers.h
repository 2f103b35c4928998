// Passes the server's answers about events to the pages that show them, also to those of the older event window.
#pragma once

struct SP_Event_Process;

namespace EventAnswers {
void Show(int type, int value);                       // type: SP_Event::iType
void ShowNumber(int number);                          // number: the value of EventNumber that has changed
void ShowMatchPoints(const SP_Event_Process& points); // the player's points for rock, paper, scissors
void ShowPlayedTime();                                // called when the played time has started again from 0
} // namespace EventAnswers
