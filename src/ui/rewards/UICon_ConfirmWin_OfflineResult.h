// What the character has found while the player was away.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/dialogs/RewardThings.h"
#include "ui/rewards/RewardPopup.h"

class InfinitScroll_Horizontal;
class Text;
struct stOfflinePickUpItem;

class UICon_ConfirmWin_OfflineResult : public RewardPopup {
public:
    // playTime: seconds; expValue: the points that the character has gained; moneyValue: coins; level: that of the
    // character while he hunted. _Info ends at the first entry without an item. dele is called when the player closes
    // the window.
    void ConfirmWin_OfflineResult(Delegate_ConfirmReceive_Reward dele, const List<stOfflinePickUpItem>& _Info,
                                  int playTime, uint64_t expValue, uint32_t moneyValue, int level);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickBg();                   // a press anywhere closes the window
    void EscapeClose() { ClickBg(); } // the back key, too, has to tell the server that the player has seen the result

    Ref<InfinitScroll_Horizontal> infinitScroll;

    Ref<Text> Text_OfflinePlayTime, Text_ExpTitle, Text_ExpResult, Text_MoneyResult;
    Delegate_ConfirmReceive_Reward Receive;

private:
    void Finish() override { ClickBg(); }
    RewardThings found;
};
