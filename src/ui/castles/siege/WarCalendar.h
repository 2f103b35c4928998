// The next battles for castles, each with its hour. A press leads there, or to the armies that take volunteers.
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
// For who wants to volunteer at that castle, as the older windows number it: until when he can, or when the next battle
// is. Empty when nobody knows.
std::string VolunteeringText(int castle);
