// The last question before the income of a castle is handed out. It says how much each member gets.
#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"

class Text;
enum class ShowType : int32_t;

using Delegate_Confirm_CastleDistribution = Callback<void(bool confirm)>;

class UICon_Confirm_CastleDistrbution : public Component {
public:
    struct Money {
        int64_t Whole, Each; // all that is handed out, and the part of each member
    };
    // isShared: the money is divided among several members.
    static ShowType FormFor(bool hasGold, bool hasCoins, bool isShared);
    void Confirm_Castle_Distribution(ShowType showType, Delegate_Confirm_CastleDistribution dele,
                                     const std::string& title, const Money& coins, const Money& gold);
    void Click_LeftBtn();
    void Click_RightBtn();

    Ref<Text> Text_Title, Text_Gold_Single, Text_Coin_Single, Text_Gold_Multi, Text_Coin_Multi;
    Ref<SceneObject> Gold_SingleCon, Coin_SingleCon, Gold_MultiCon, Coin_MultiCon;

    UICon_Confirm_CastleDistrbution() : Component(Steps::None) {}

private:
    void ShowType_UIUpdate(ShowType showType);
    void Answer(bool confirm);
    Delegate_Confirm_CastleDistribution Receive;
};
