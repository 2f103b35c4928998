// Two gifts for many syntheses, a small and a big one: how near they are, and their buttons.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "protocol/enums/Growth.h"

#include <span>

class Image;
class Text;
struct Sprite;

// In its fields grade 4 stands for the small gift, grade 5 for the big one.
class Control_SynthesisBouns : public Component {
public:
    enum Gift { Small = 1, Big = 2 };
    struct Progress {
        int Count, Needed;
    };
    void Setting(Progress small, Progress big);
    void Set_Color();           // those that can be claimed are bright
    void GradeUISet(Gift only); // the other one isn't there
    void OnClickExpain();       // again hides it
    void OnClickRequest_Reward(Gift gift);

    RewardType rewardType = RewardType::Transform;
    Ref<Text> Text_Grade4_CurSynthesisCnt, Text_Grade5_CurSynthesisCnt;
    Ref<Image> Image_Grade_4, Image_Grade_5, Image_Grade4_BG, Image_Grade5_BG;
    List<Ref<Image>> Image_Receive;     // the buttons of the gifts
    Ref<Image> Image_Item, Image_Item2; // what the gifts are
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
        float& Reached; // part of what it needs; 1 can be claimed
    };
    GiftParts PartsOf(Gift gift);
    std::span<const Gift> Gifts() const; // most have both
    void ShowGifts();
    void ShowItems(); // that the define table names
    void ShowGift(Gift gift, const std::shared_ptr<Sprite>& picture, const std::string& name);
    float fGrade4_Value = 0, fGrade5_Value = 0; // see GiftParts
};
