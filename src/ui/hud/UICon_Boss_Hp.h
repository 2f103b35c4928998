// The bar of the boss that is fought, at the top of the screen. It goes by itself a while after the last news of it.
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
    static void CloseOf(uint32_t uFieldUnique); // the same, when it is shown for that one
    // Only when it shows that boss already.
    void NoneTargetUpdate(const std::string& strBossName, float fHp, uint32_t uFieldUnique);

    // What a siege shows takes the upper edge of the screen; this bar and its like stand below.
    static float BelowSiege(); // how far from the edge; 0 without one
    void KeepClearOfSiege();   // also closes it when its boss is down and the siege tells who holds the place

    Ref<Text> _Text_BossName, _Text_Hp;
    Ref<Image> _Image_BG, _Image_Hp, _Image_Shadow;
    Ref<RectTransform> _Rect_Hp_HandleEff;
    Ref<SceneObject> Shield;         // over its life, while hardly anything hurts it
    Ref<SceneObject> Usual, InSiege; // a narrow one stands at the siege's panel, off the field where its boss is
    Ref<Image> LifeInSiege;
    Ref<Text> NameInSiege, PartInSiege;
    uint32_t _uFieldUnique = 0; // whose bar it is

private:
    static constexpr float waitTime = 5, waitLongTime = 30;
    void FollowShield();
    void CloseAfter(float seconds);
    Routine DisableCo(float seconds);

    bool _bFirst = true; // its pictures are still to be set
    struct Place {
        Vector2 At, Size;
    };
    std::optional<Place> usualPlace;
    RunningRoutine _DisableCo;
};
