// A base stat with the buttons that spend free points on it.
#pragma once

#include "engine/Component.h"

class Image;
class Text;
class UICon_Charinfo;
enum class CHARACTER_STAT : int32_t;

class ListItem_Stat : public Component {
public:
    void SetStat(CHARACTER_STAT CharacterStat, int OriginStat, int PlusStat);
    static int GetBonusPoint(CHARACTER_STAT stat); // what equipment and the like add
    void SetButtonActive(bool IsMinusButton, bool IsPlusButton);
    void ClickMinusButton();
    void ClickPlusButton();
    void ClickMaxButton();

    Ref<Text> _StatText, _DoesText, _StatValueText; // its name, what it is good for, how much
    Ref<Image> _MinusButtonImage, _PlusButtonImage, _MaxButtonImage;
    CHARACTER_STAT _CharacterStat{};

    ListItem_Stat() : Component(Steps::None) {}

private:
    Ref<UICon_Charinfo> Window() const;
};
