// The time until everybody fights everybody in a siege.
#pragma once

#include "engine/Ref.h"
#include "ui/hud/screen/ScreenCountDown.h"
#include "ui/hud/screen/ScreenPart.h"

class SceneObject;
class Text;

class FreeForAll : public ScreenPart {
public:
    void Set_Free_For_All_RemainTime(uint32_t seconds); // called when the server has sent that time
    void Init_Free_For_All();                           // on a castle's map: shows the countdown; elsewhere: hides it
    void Free_For_All_RemainTime();                     // starts the countdown
    void Free_For_All_RemainTime_InvokeRepeating();     // a step of it
    void Free_For_All_TimeOut();                        // ends it
    void Free_For_All_ActiveControl(bool on);
    void OnClickFree_For_All_Expain(); // explains the fight of all against all, but not again within some seconds
    void Set_ExpainActive();           // allows the next explanation

    Ref<SceneObject> Go_Free_For_All_RemainCon;
    Ref<Text> Text_FreeForAll_RemainTime;

private:
    ScreenCountDown ui32_Free_For_All_RemainTime;
    bool bFree_For_All_ExpainActive = false; // the explanation was shown within the last seconds
};
