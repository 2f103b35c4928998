// Asks once more before a castle's money is handed out, and tells what each member gets.
#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"

class Text;
enum class ShowType : int32_t;

using Delegate_Confirm_CastleDistribution = Callback<void(bool confirm)>;

class UICon_Confirm_CastleDistrbution : public Component {
public:
    struct Money {
        int64_t Whole, Each; // what is handed out, and what a single member gets of it
    };
    // For one or both kinds of money, which one gets or all share.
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
