// A message across the screen, about a siege, a boss or a round of a fight. The window always stays open, and is empty
// between messages.
#pragma once

#include "ui/framework/UICon.h"

class Alarm;
class Image;
enum class CastleMsg_EffType : int32_t;
enum class CastleMsg_ImgType : int32_t;
enum class MessageTone;

class NoticeBanner : public UICon {
public:
    void OpenSound() override;

    Ref<Alarm> alarmObj;
    Ref<Image> Image_Icon;
    List<Ref<SceneObject>> EffCon; // one for each CastleMsg_EffType

protected:
    // Results have a tone and a sound of their own. Unless canRepeatAtOnce, a text that was told a moment ago isn't
    // told again.
    void Tell(const std::string& strAlarm, float seconds, MessageTone tone, bool canRepeatAtOnce,
              CastleMsg_EffType _Type, CastleMsg_ImgType _MsgType);

private:
    static constexpr float Interval = 3;            // seconds until the same text can be shown again
    bool ComesTooSoon(const std::string& strAlarm); // otherwise notes that the text is told now
    void ShowIcon(CastleMsg_ImgType _MsgType);
    Dictionary<std::string, float> dic_SimpleAlarm; // for each text the time from which it can be shown again
};
