// The death screen in a party dungeon. It says who has killed the character, and when he can come back.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class Text;

class UIcon_Death_PartyDungeon : public UICon {
public:
    void Open() override;
    void Setting(uint32_t uKillUnique); // shows who has killed him, and starts the time that he has to wait
    void EscapeFirst() {}               // the back key does nothing until the time is over
    void ClickResurrection();
    void ResurrectionTimeCheck(); // called each second
    void TimeCheck();             // counts one second down
    void ResurrcetionTimeOut();   // the time is over

    Ref<Text> Text_Name, Text_RemainSecond;
    static constexpr uint32_t Wait = 30; // seconds after each death
    uint32_t uRemainResurrectionTime = Wait;
    Ref<Image> Image_Btn_Resurrection;

protected:
    void Enabled() override;
    void Disabled() override;

private:
    void CountDown(uint32_t seconds);
    void AllowRevival(bool on);
};
