// A message that stands across the screen for a while: of a castle, of a boss, of a round. The window stays open and is
// empty until the next one.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class WaitAndFadeOut;
enum class CastleMsg_EffType : int32_t;
enum class CastleMsg_ImgType : int32_t;
enum class MessageTone;

class NoticeBanner : public UICon {
public:
    void OpenSound() override;

    Ref<WaitAndFadeOut> alarmObj;
    Ref<Image> Image_Icon;
    List<Ref<SceneObject>> EffCon; // by CastleMsg_EffType

protected:
    static constexpr float Interval = 3; // a text comes again only after so many seconds
    bool ComesTooSoon(const std::string& strAlarm);
    // Shows it when its turn comes. A result has its own tone, and a sound.
    void Tell(const std::string& strAlarm, float seconds, MessageTone tone, CastleMsg_EffType _Type,
              CastleMsg_ImgType _MsgType);

private:
    void Show(const std::string& strAlarm, float seconds, MessageTone tone);
    void ShowIcon(CastleMsg_ImgType _MsgType);
    Dictionary<std::string, float> dic_SimpleAlarm; // when each may come again
};
