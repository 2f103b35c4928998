// How often joining has failed by now. Enough failures of a level earn a reward, which the player claims here.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Button;
class Image;
class Text;
enum class RewardType : int32_t;

class SynthesisFailReward : public Component {
public:
    void SetBonusInfo(const List<int>& fullCount, const List<int>& currentFailCount, RewardType type);
    void ClickReceiveBonus(int index);

    List<Ref<Text>> Text_FailCount; // by level, as all of them
    List<Ref<Image>> Image_Fill;
    List<Ref<Button>> Btn_Receive;
    List<Ref<Image>> Img_Button;

    SynthesisFailReward() : Component(Steps::None) {}

private:
    RewardType _type{}; // what is joined
};
