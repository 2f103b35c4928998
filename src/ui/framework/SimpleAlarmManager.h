// The short messages over the play screen: red for what went wrong or isn't allowed, green for what went well.
//
//     ToastWords("SYSTEM.ERROR.Wait.1");         a text of Words.h
//     GameScreen::Toast(text, true);             green
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class SimpleAlarmManager : public Component {
public:
    Ref<SceneObject> RectTransform;            // its children are the rows
    Ref<SceneObject> ListItem_SimpleAlarm_Big; // the row of the big message

    // What is good is green and silent. A red text doesn't come again within intervalT seconds.
    void SetAlarm(const std::string& strAlarm, bool isGood = false, float intervalT = 3, bool bSoundEff = true,
                  bool bBig = false);
    // Without bCheck_Setting it shows even when the player has switched system messages off.
    void SetAlarm(bool bCheck_Setting, const std::string& strAlarm, bool isGood = false, float intervalT = 3,
                  bool bSoundEff = true, bool bBig = false);
    void BigAlarmOff();

    SimpleAlarmManager() : Component(Steps::None) {}

private:
    Dictionary<std::string, float> dic_SimpleAlarm; // until when a red text stays away, in real time
};
