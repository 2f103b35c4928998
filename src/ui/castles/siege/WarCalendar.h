// The next battles for castles, each with its time. A press leads to the battle, or to the armies that accept
// volunteers.
#pragma once

#include "protocol/WarsAhead.h"
#include "ui/framework/CountDown.h"

class Text;

class ListItem_War : public Component {
public:
    void Show(const stWarAhead& war);
    void ClickWar();

    Ref<Text> Text_War, Text_When, Text_What;

private:
    void ShowWhat();

    stWarAhead war;
    CountDown untilOpen;
};

std::string HourText(uint32_t stamp); // "오늘 20:30", "12월 30일 20:30"
// For players who want to volunteer at that castle (in the numbering of the older windows): until when they can do so,
// or when the next battle begins. Empty if there is none.
std::string VolunteeringText(int castle);
// From when on the player can enter that castle to fight for it. Empty if he can now, or doesn't fight there.
std::string EntryText(int castle);
