// The buttons of the two potions, and the weight of the bag.
#pragma once

#include "engine/Ref.h"

class CoolTimeCon;
class Image;
class SceneObject;
class Text;

class PotionButtons {
public:
    void SetMainPotion();    // called when the player has chosen another potion
    void SetMainPotionCnt(); // paints both buttons anew
    void InitPotion();       // called on a new map: ends what was under way, and paints both anew
    // unique: a potion that the player can put on its button now, with a press on the button; 0 ends that.
    void SetMainPotionState(uint64_t unique);
    void ClickHpPotion();
    void ClickMpPotion();
    void ShowPotionAuto();       // shows which potions are drunk automatically
    void SetPotionAuto();        // the same, and saves the settings
    void UseHpPotion(int index); // called when that potion was drunk
    void UseMpPotion(int index);
    void InvenWeight_DisPlay();

    // Potions are drunk automatically; one was just drunk.
    Ref<SceneObject> objHPAutoEff, objHPUseEff, objMPAutoEff, objMPUseEff;
    Ref<SceneObject> Image_HPPotionEff, Image_MPPotionEff, Image_NotHpPotion, Image_NotMpPotion, Image_Select_Hp,
        Image_Select_Mp;
    Ref<Image> Image_HpPotion, Image_MpPotion, Image_InvenWeight;
    Ref<Text> Text_HpPotion, Text_MpPotion, Text_InvenWeight;
    Ref<CoolTimeCon> Image_HpCool, Image_MpCool;
    int iTempPotionID = 0;    // the potion that can be put on its button now; 0 for none
    int hpCnt = 0, mpCnt = 0; // how many of them are in the bag

private:
    enum class PotionPlace { None, Hp, Mp };
    PotionPlace offeredTo = PotionPlace::None; // the button that a press gives the potion iTempPotionID

    struct Potion; // everything in which the two buttons differ
    Potion Hp();
    Potion Mp();
    static void Show(const Potion& potion);
    void Click(const Potion& potion);
    void Use(const Potion& potion, int index);
};
