// The short messages over the play screen: red for what went wrong or isn't allowed, green for what went well.
//
//     ToastWords("SYSTEM.ERROR.Wait.1");         a text of Words.h
//     GameScreen::Toast(text, true);             green
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

enum class MessageTone;

class SimpleAlarmManager : public Component {
public:
    Ref<SceneObject> RectTransform;            // its children are the rows that show the messages in turn
    Ref<SceneObject> ListItem_SimpleAlarm_Big; // the row that shows the big message
    bool SaysNews = false;                     // shows good messages in the colour of neutral news, not in green

    // Good messages are green and silent. Others are red and heard; the same red text doesn't come again within
    // intervalT seconds. The player can switch all of them off, as system messages.
    void SetAlarm(const std::string& strAlarm, bool isGood = false, float intervalT = 3);
    void SetBigAlarm(const std::string& strAlarm, bool isGood); // a red text is repeated without that pause
    void BigAlarmOff();
    void TellNews(const std::string& text); // news that the player didn't ask for

    // Shows a green message even if system messages are switched off: for messages that have a setting of their own.
    void SetAllowedAlarm(const std::string& strAlarm);

    SimpleAlarmManager() : Component(Steps::None) {}

private:
    void TellGood(const std::string& text, const Ref<SceneObject>& row);
    void TellBad(const std::string& text, float intervalT, const Ref<SceneObject>& row);
    void Show(const Ref<SceneObject>& row, const std::string& text, MessageTone tone);
    Ref<SceneObject> OldestRow() const;
    Dictionary<std::string, float> dic_SimpleAlarm; // until when each red text isn't shown again, in real time
};
