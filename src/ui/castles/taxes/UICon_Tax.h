// The income of a castle from taxes, and the buttons with which its owner hands it out.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

class Text;
class UICon_Confirm_CastleCost;
enum class UICon_Confirm_CastleCost_CostType : int32_t;

// The panel with the taxes and the income.
class TaxCon : public Component {
public:
    void Open();                                              // asks the server for the amounts
    void Castle_TaxUI_Update(const SP_Castle_Tax_UI& answer); // notes them; the news Refresh::Tax then shows them
    void TaxUpdate();                                         // shows the noted amounts

    int64_t _i64UsableGoldTax = 0, _i64UsableMoneyTax = 0; // how much can be handed out

    // _Text_TradingTax is for the shops of NPCs, _Text_LocalTax for the market.
    Ref<Text> _Text_TraningTax, _Text_TradingTax, _Text_LocalTax, _Text_BangPaBuffTax;
    Ref<Text> _Text_UsableGold, _Text_UsableMoney, _Text_DefenceRewardGold, _Text_DefenceRewardMoney;
    Ref<SceneObject> _Button_Master, _Button_Guild, _Button_GuildMembers;

    TaxCon() : Component(Steps::None) {}

private:
    int64_t _i64DefenceRewardGold = 0, _i64DefenceRewardMoney = 0;
};

class UICon_Tax : public UICon {
public:
    void Open() override;

    // --- What its panel does, see TaxCon
    void TaxConRequest();                                   // asks the server again
    static void TakeIncome(const SP_Castle_Tax_UI& answer); // its answer, which nobody needs while the window is closed
    void Castle_TaxUI_Update(const SP_Castle_Tax_UI& answer);
    void TaxUpdate();

    // --- Presses that hand the income out: to the leader, to the clan, or to each member
    void OnClickMaster();
    void OnClickGuild();
    void OnClickGuildMember();

    Ref<UICon_Confirm_CastleCost> UICon_Confirm_Castle;
    Ref<TaxCon> _TaxCon;

private:
    void Share(UICon_Confirm_CastleCost_CostType type);
    int i32_GuildMember = 0; // how many members the clan has
};
