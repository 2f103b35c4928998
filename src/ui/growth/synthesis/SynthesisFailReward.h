// Shows for each grade how often joining has failed. After enough failures the player can claim a reward here. The
// server counts them, and SynthesisCounts.h brings the counts here.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Button;
class Image;
class Text;
enum class RewardType : int32_t;

class SynthesisFailReward : public Component {
public:
    // By grade, from grade 1 on: how many failures a reward takes, and how many there were.
    void SetBonusInfo(const List<int>& fullCount, const List<int>& currentFailCount, RewardType type);
    void ClickReceiveBonus(int index); // claims the reward; index: the place in these lists

    List<Ref<Text>> Text_FailCount; // like the other lists, one entry for each grade
    List<Ref<Image>> Image_Fill;
    List<Ref<Button>> Btn_Receive;
    List<Ref<Image>> Img_Button; // their pictures

    SynthesisFailReward() : Component(Steps::None) {}

private:
    RewardType _type{}; // the kind of things that are joined
};
