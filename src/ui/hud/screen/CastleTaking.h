// The clan that is taking the castle in a siege: how long that still takes, and its mark above the castle's signboard.
#pragma once

#include "engine/Ref.h"
#include "ui/hud/screen/ScreenCountDown.h"
#include "ui/hud/screen/ScreenPart.h"

class Image;
class NPC;
class RectTransform;
class SceneObject;
class Slider;
class Text;
struct stMunpaSymbolInfo;

class CastleTaking : public ScreenPart {
public:
    // seconds: until the clan has taken it; 0 if that is over, empty if the server doesn't tell. maxSeconds: the whole
    // time that this takes.
    void Castle_OccupyState(std::optional<uint32_t> seconds, const std::string& munpaName,
                            const stMunpaSymbolInfo& symbol, uint32_t maxSeconds);
    void OccupyTime_Start(); // a step of the countdown
    void OccupyTime_End();
    void OccupyCon_Active(bool on);
    void SiegeSignboard_Display(const Ref<NPC>& signboard);
    void SiegeSignboard_Active(bool bActive);

    Ref<SceneObject> OccupyCon, SiegeTarget;
    Ref<Image> Image_MunpaMark, image_SiegeTarget;
    Ref<Text> Text_CastleOccupy, Text_SiegeTimer, Text_SiegeTarget;
    Ref<Slider> Slider_CastleOccupy;
    Ref<RectTransform> rect_SiegeOccupyTextCon, rect_SiegeOccupyCon;

private:
    ScreenCountDown ui32_Timer_Local;
};
