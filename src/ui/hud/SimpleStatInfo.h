// Life, energy, level, battle points and tendency of the own character on the main screen.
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
    void SetHp(); // a shield follows the life on the same bar
    void SetMp();
    void SetSimpleInfo_Stat();

    List<Ref<Text>> Text_Hp_Mp_Atk_Df = List<Ref<Text>>::Sized(2); // life, energy
    Ref<Slider> Hp_Fill, Mp_Fill;
    Ref<Image> HpBar_Eff, MpBar_Eff, Shield_Fill;
    Ref<RectTransform> _Rect_Shield;
    Ref<Text> Text_AllStat, Text_MyungHo, Text_Tendency; // battle points, level, tendency

    SimpleStatInfo() : Component(Steps::None) {}

private:
    void FillLifeBar(float hp, float shield); // parts of the whole life; the shield stands behind it
};
