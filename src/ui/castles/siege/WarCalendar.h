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

    Ref<SceneObject> Button_War; // what Text_What names can be done now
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
// From when on the player can go to the war for that castle in which he fights; 0 if he can go now.
uint32_t WayOpensAt(int castle);
std::string GoLaterText(uint32_t from); // what somebody is told who wants to go there earlier
