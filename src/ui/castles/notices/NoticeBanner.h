// A message that stands across the screen for a while: of a castle, of a boss, of a round. The window stays open and is
// empty until the next one.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class WaitAndFadeOut;
enum class CastleMsg_EffType : int32_t;
enum class CastleMsg_ImgType : int32_t;

class NoticeBanner : public UICon {
public:
    void OpenSound() override;

    Ref<WaitAndFadeOut> alarmObj;
    Ref<Image> Image_Icon;
    List<Ref<SceneObject>> EffCon; // by CastleMsg_EffType

protected:
    static constexpr float Interval = 3; // a text comes again only after so many seconds
    bool ComesTooSoon(const std::string& strAlarm);
    void ShowText(const std::string& strAlarm, float seconds, Color color);
    void ShowIcon(CastleMsg_ImgType _MsgType);
    void ShowResult(CastleMsg_EffType _Type); // its sound and the colour of the text

private:
    Dictionary<std::string, float> dic_SimpleAlarm; // when each may come again
};
