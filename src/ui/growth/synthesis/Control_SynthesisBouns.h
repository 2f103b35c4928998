// Gifts for many syntheses, a small one and a big one. Shows how far the player has come, and has a button to claim
// each gift.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "protocol/enums/Growth.h"

#include <span>

class Image;
class Text;
struct Sprite;

// In the names of the fields, Grade4 is the small gift and Grade5 the big one.
class Control_SynthesisBouns : public Component {
public:
    enum Gift { Small = 1, Big = 2 }; // their places among the counters of SP_SYNTHESIS_FULLSTACK_COUNT
    struct Progress {
        int Count, Needed;
    };
    void Setting(Progress small, Progress big); // shows how far the player has come towards each gift
    void Set_Color();                           // brightens the gifts that can be claimed
    void GradeUISet(Gift only);                 // hides the other gift
    void OnClickExpain();                       // shows the explanation, or hides it
    void OnClickRequest_Reward(Gift gift);      // claims the gift

    RewardType rewardType = RewardType::Transform;
    Ref<Text> Text_Grade4_CurSynthesisCnt, Text_Grade5_CurSynthesisCnt;
    Ref<Image> Image_Grade_4, Image_Grade_5, Image_Grade4_BG, Image_Grade5_BG;
    List<Ref<Image>> Image_Receive;     // the buttons for claiming the gifts
    Ref<Image> Image_Item, Image_Item2; // pictures of the two gifts
    List<Ref<Text>> Text_Item;
    Color Color_NoSynthesis{0.5f, 0.5f, 0.5f, 1}, Color_Synthesis{1, 1, 1, 1};
    Ref<SceneObject> Go_ExpainCon, ListItemGrade_Low, ListItemGrade_High;

    Control_SynthesisBouns() : Component(Steps::None) {}

protected:
    void Disabled() override;

private:
    struct GiftParts {
        Ref<Text> Count;
        Ref<Image> Bar, Ground, Picture;
    };
    GiftParts PartsOf(Gift gift) const;
    static int PlaceOf(Gift gift) { return gift - Small; } // in Text_Item and Image_Receive
    float& Reached(Gift gift) { return gift == Small ? fGrade4_Value : fGrade5_Value; }
    bool IsReady(Gift gift) { return Reached(gift) >= 1; } // whether the player can claim the gift
    std::span<const Gift> Gifts() const;                   // both gifts, or the only one that this panel has
    void ShowGifts();
    void ShowItems(); // shows the gifts that the define table names
    void ShowGift(Gift gift, const std::shared_ptr<Sprite>& picture, const std::string& name);
    float fGrade4_Value = 0, fGrade5_Value = 0; // how far the player has come towards each gift, from 0 to 1
};
