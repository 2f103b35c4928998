// What the server answers about events, for the pages that show them, also those of the older window.
#pragma once

struct SP_Event_Process;

namespace EventAnswers {
void Show(int type, int value);                       // to a claim or a game, by EventAnswer and enum_EventType
void ShowNumber(int number);                          // that one of EventNumber has changed
void ShowMatchPoints(const SP_Event_Process& points); // of rock, paper, scissors
void ShowPlayedTime();                                // it begins anew
} // namespace EventAnswers
