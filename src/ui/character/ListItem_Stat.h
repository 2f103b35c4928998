// A base stat with buttons that spend the player's free points on it.
#pragma once

#include "engine/Component.h"

class Image;
class Text;
class UICon_Charinfo;
enum class CHARACTER_STAT : int32_t;

class ListItem_Stat : public Component {
public:
    // OriginStat: the points that are spent on it; PlusStat: those that are assigned but not applied yet
    void SetStat(CHARACTER_STAT CharacterStat, int OriginStat, int PlusStat);
    void SetButtonActive(bool IsMinusButton, bool IsPlusButton); // which buttons can be pressed
    void ClickMinusButton();
    void ClickPlusButton();
    void ClickMaxButton();

    Ref<Text> _StatText, _DoesText, _StatValueText; // the stat's name, what it is good for, and its value
    Ref<Image> _MinusButtonImage, _PlusButtonImage, _MaxButtonImage;
    CHARACTER_STAT _CharacterStat{};

    ListItem_Stat() : Component(Steps::None) {}

private:
    Ref<UICon_Charinfo> Window() const;
};
