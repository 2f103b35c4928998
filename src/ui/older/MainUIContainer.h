// The older main screen.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Button_CastleWarp;
class CastleTopUICon;
class Image;
class Toggle;
class TrainingCaveUI;
class WaitAndFadeInOut_CanvasGroup;

class MainUIContainer : public Component {
public:
    void SetDangun();
    void SetInvenWeight();
    void SetTopUI(const Ref<SceneObject>& objParent, bool bMileage); // lends the bar with the money
    void SetButton_ExileMap(bool bExile);                            // where nothing goes by itself
    void ClickPkMode();
    void ClickAuto(const Ref<Toggle>& toggle); // the character plays by itself, or stops
    void ClickRestoreBtn(); // what was lost by dying
    static Color GetTendencyColor(int tendency, bool pkMode); // of names

    Ref<SceneObject> Button_PkMode, Button_Cash, Text_PKMap, Text_QuestMove;
    Ref<WaitAndFadeInOut_CanvasGroup> Text_MapName; // of a map that was just entered
    Ref<CastleTopUICon> CastleTopUICon_;
    Ref<Toggle> Button_Type2_Auto;
    Ref<TrainingCaveUI> trainingCaveUI;
    Ref<::Button_CastleWarp> Button_CastleWarp;
    Ref<Image> Image_Pk_Cool; // filled while a fight with other players cools down
};
