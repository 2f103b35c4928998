// The death screen of a party's dungeon: who did it, and when the character may be revived.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class Text;

class UIcon_Death_PartyDungeon : public UICon {
public:
    void Open() override;
    void Setting(uint32_t uKillUnique); // who did it; the wait begins
    void EscapeFirst() {}               // its time has to pass
    void ClickResurrection();
    void ResurrectionTimeCheck(); // each second
    void TimeCheck();             // one less is left
    void ResurrcetionTimeOut();   // nothing is counted any more

    Ref<Text> Text_Name, Text_RemainSecond;
    uint32_t uRemainResurrectionTime = 30; // seconds
    Ref<Image> Image_Btn_Resurrection;

protected:
    void Enabled() override;
    void Disabled() override;

private:
    void CountDown(uint32_t seconds);
    void AllowRevival(bool on);
};
