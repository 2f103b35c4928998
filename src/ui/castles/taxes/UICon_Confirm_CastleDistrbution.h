// The last question before the income of a castle is handed out. It says how much each member gets.
#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"

class Text;

using Delegate_Confirm_CastleDistribution = Callback<void(bool confirm)>;

class UICon_Confirm_CastleDistrbution : public Component {
public:
    // sharers: among how many members the money is divided; empty: it isn't. A currency of which nothing is handed out
    // isn't shown.
    void Confirm_Castle_Distribution(Delegate_Confirm_CastleDistribution dele, const std::string& title, int64_t coins,
                                     int64_t gold, std::optional<int> sharers);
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
