// Passes the server's answers about events to the pages that show them, also to those of the older event window.
#pragma once

namespace EventAnswers {
void Show(int type, int value); // type: SP_Event::iType
void ShowNumber(int number);    // number: the value of EventNumber that has changed
void ShowPlayedTime();          // called when the played time has started again from 0
} // namespace EventAnswers
