// The death screen in a party dungeon. It says who has killed the character, and when he can come back.
#pragma once

#include "ui/framework/UICon.h"
#include "ui/hud/death/WayBackToLife.h"

class Image;
class Text;

class UIcon_Death_PartyDungeon : public UICon, public WayBackToLife {
public:
    void TellOfDeath(const SP_DeadInfos& death) override;
    void Setting(uint32_t uKillUnique); // shows who has killed him, and starts the time that he has to wait
    void EscapeFirst() {}               // the back key does nothing: only the button leads back to life
    void ClickResurrection();
    void WaitFor(uint32_t seconds); // lets the player wait so long before he can come back
    void ResurrectionTimeCheck();   // called each second until then

    Ref<Text> Text_Name, Text_RemainSecond;
    Ref<Text> Text_Where; // where he comes back, and what his death has cost
    uint32_t uRemainResurrectionTime = 0;
    Ref<Image> Image_Btn_Resurrection;

protected:
    void Enabled() override;
    void Disabled() override;

private:
    void TimeCheck();           // tells how much time is left, and takes a second off
    void ResurrcetionTimeOut(); // the wait is over
};
