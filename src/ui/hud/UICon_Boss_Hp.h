// The bar at the top of the screen for the boss that the player fights. It closes a few seconds after he has turned
// away from the boss, or the boss has died or gone out of sight, from where it may come back at once. It stays for
// longer after each blow that anybody deals the boss, so that he can still follow a fight that others go on with.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class RectTransform;
class Text;

class UICon_Boss_Hp : public UICon {
public:
    using UICon::Open;
    void Open(const std::string& strBossName, float fHp, uint32_t uFieldUnique); // fHp in per cent
    void Close() override;
    void CloseCall();                           // closes a little later
    static void CloseOf(uint32_t uFieldUnique); // the same, if the bar is for this boss
    // The player has chosen nobody now: updates the bar if it is for this boss already.
    void NoneTargetUpdate(const std::string& strBossName, float fHp, uint32_t uFieldUnique);

    // During a siege, its panel takes the upper edge of the screen, and this bar stands below it.
    void FollowSiege(); // finds the bar's place anew, or closes it if the panel tells who has killed the boss

    Ref<Text> _Text_BossName, _Text_Hp;
    Ref<Image> _Image_BG, _Image_Hp, _Image_Shadow;
    Ref<RectTransform> _Rect_Hp_HandleEff;
    // InSiege: a narrow bar below the siege's panel, so that it doesn't hide the boss in the field
    Ref<SceneObject> Usual, InSiege;
    Ref<Image> LifeInSiege;
    Ref<Text> NameInSiege, PartInSiege;
    uint32_t _uFieldUnique = 0; // the boss, by its id in the field

protected:
    void Created() override;
    void LateStep() override;

private:
    static constexpr float waitTime = 5, waitLongTime = 30; // after the fight, and after a blow
    void ShowLife(const std::string& boss, float part);
    void LieOverField();
    void CloseAfter(float seconds);
    Routine DisableCo(float seconds);

    float life = 0;                // of the boss, from 0 to 1
    Vector2 usualPlace, usualSize; // outside of sieges
    RunningRoutine _DisableCo;     // goes on behind windows and the dark screen, which only make the bar transparent
};
