// Life, energy, level, battle points and tendency of the player's character on the main screen.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class RectTransform;
class Slider;
class Text;

class SimpleStatInfo : public Component {
public:
    void UpdateInfo();
    void SetHp(); // also shows his shield, behind the life on the same bar
    void SetMp();
    void SetSimpleInfo_Stat();

    enum Label { OfLife, OfEnergy };
    List<Ref<Text>> Text_Hp_Mp_Atk_Df = List<Ref<Text>>::Sized(2); // by Label
    Ref<Slider> Hp_Fill, Mp_Fill;
    Ref<Image> HpBar_Eff, MpBar_Eff, Shield_Fill;
    Ref<RectTransform> _Rect_Shield;
    Ref<Text> Text_AllStat, Text_MyungHo, Text_Tendency; // battle points, level, tendency

    SimpleStatInfo() : Component(Steps::None) {}

private:
    void ShowLife(float hp, float shield); // both as parts of the whole life
};
