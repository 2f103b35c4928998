// The short messages over the play screen: red for what went wrong or isn't allowed, green for what went well. Each
// comes when its turn does (MessageTurns).
//
//     ToastWords("SYSTEM.ERROR.Wait.1");         a text of Words.h
//     GameScreen::Toast(text, true);             green
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

enum class MessageTone;

class SimpleAlarmManager : public Component {
public:
    Ref<SceneObject> RectTransform;            // its child is the row
    Ref<SceneObject> ListItem_SimpleAlarm_Big; // the row of the big message
    bool SaysNews = false;                     // what would be green is neither good nor bad

    // What is good is green and silent. A red text doesn't come again within intervalT seconds. The player can switch
    // all these off, as system messages.
    void SetAlarm(const std::string& strAlarm, bool isGood = false, float intervalT = 3);
    void SetBigAlarm(const std::string& strAlarm, bool isGood); // as often as it is told
    void BigAlarmOff();
    void Hint(const std::string& text); // news that the player didn't ask for

    // Green, whatever that switch says: for messages with a setting of their own.
    void SetAllowedAlarm(const std::string& strAlarm);

    SimpleAlarmManager() : Component(Steps::None) {}

private:
    void TellGood(const std::string& text, const Ref<SceneObject>& row);
    void TellBad(const std::string& text, float intervalT, const Ref<SceneObject>& row);
    void Tell(const std::string& text, MessageTone tone, const Ref<SceneObject>& row);
    Dictionary<std::string, float> dic_SimpleAlarm; // until when a red text stays away, in real time
};
