// The last question before the income of a castle is handed out. It says how much each member gets.
#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"

class Text;

using Delegate_Confirm_CastleDistribution = Callback<void(bool confirm)>;

class UICon_Confirm_CastleDistrbution : public Component {
public:
    struct Money {
        int64_t Whole = 0, Each = 0; // all that is handed out, and the part of each member
        bool IsShared = false;       // it is divided among the members
        int Members = 0;             // how many they are
    };
    // A currency of which nothing is handed out isn't shown.
    void Confirm_Castle_Distribution(Delegate_Confirm_CastleDistribution dele, const std::string& title,
                                     const Money& coins, const Money& gold);
    void Click_LeftBtn();
    void Click_RightBtn();

    Ref<Text> Text_Title, Text_Gold_Single, Text_Coin_Single, Text_Gold_Multi, Text_Coin_Multi;
    Ref<Text> Text_Rest; // says among how many members it is divided, and who gets the rest
    Ref<SceneObject> Gold_SingleCon, Coin_SingleCon, Gold_MultiCon, Coin_MultiCon;

    UICon_Confirm_CastleDistrbution() : Component(Steps::None) {}

private:
    void Answer(bool confirm);
    Delegate_Confirm_CastleDistribution Receive;
};
