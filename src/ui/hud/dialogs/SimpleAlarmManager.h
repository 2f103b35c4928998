// Short messages that float over the screen: refusals in red, successes in green.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class SimpleAlarmManager : public Component {
public:
    // Mind bErrorType: true is the green look without a sound. A red text isn't shown again for some seconds.
    void SetAlarm(const std::string& strAlarm, bool bErrorType = false, float intervalT = 3, bool bSoundEff = true,
                  bool bBig = false);
    // bCheck_Setting: only when the player wants system messages.
    void SetAlarm(bool bCheck_Setting, const std::string& strAlarm, bool bErrorType = false, float intervalT = 3,
                  bool bSoundEff = true, bool bBig = false);
    void BigAlarmOff();

    Dictionary<std::string, float> dic_SimpleAlarm; // real time until which a red text isn't shown again
};
