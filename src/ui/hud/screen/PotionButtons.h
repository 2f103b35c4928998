// The buttons of the two potions, and the weight of the bag.
#pragma once

#include "engine/Ref.h"

class CoolTimeCon;
class Image;
class SceneObject;
class Text;

class PotionButtons {
public:
    void SetMainPotion();                     // others have been chosen
    void SetMainPotionCnt();                  // shows both anew
    void InitPotion();                        // the same on a new map
    void SetMainPotionState(uint64_t unique); // that one can be registered now; 0 ends it
    void ClickHpPotion();
    void ClickMpPotion();
    void SetPotionAuto();        // shows which are drunk automatically, and saves it
    void UseHpPotion(int index); // such a potion was drunk
    void UseMpPotion(int index);
    void InvenWeight_DisPlay();

    Ref<SceneObject> objHPAutoEff, objHPUseEff, objMPAutoEff, objMPUseEff; // drunk automatically; just drunk
    Ref<SceneObject> Image_HPPotionEff, Image_MPPotionEff, Image_NotHpPotion, Image_NotMpPotion, Image_Select_Hp,
        Image_Select_Mp;
    Ref<Image> Image_HpPotion, Image_MpPotion, Image_InvenWeight;
    Ref<Text> Text_HpPotion, Text_MpPotion, Text_InvenWeight;
    Ref<CoolTimeCon> Image_HpCool, Image_MpCool;
    int iTempPotionID = 0;    // the potion that can be registered now; 0 none
    int hpCnt = 0, mpCnt = 0; // how many there are

private:
    struct Potion; // what the two buttons differ in
    Potion Hp();
    Potion Mp();
    static void Show(const Potion& potion);
    void Click(const Potion& potion);
    void Use(const Potion& potion, int index);
};
