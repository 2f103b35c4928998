// Moves a character to another server from the older cash shop, which has goods for each server. It shows whether he
// may go there, and warns the player before the shop sells the move.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class ScrollView;
class Text;
struct SP_ServerMoveInfo;

class ServerChangeUIContainer : public UICon {
public:
    void Open() override;
    void SetServerList(const SP_ServerMoveInfo& _Info); // the servers to which the character can move
    void SelectServerIndex(int _ServerIndex);           // shows the server of these goods
    void NextButtonClick();                             // warns the player
    void CautionUIClose();
    void CautionAgreeButtonClick(); // asks the server whether the move is for sale, whose answer the shop hears
    void CloseButtonClick();

    struct MoveServerInfo {
        int FreePlaces = 0;  // how many more characters the account can have there
        bool bMoney = false; // the character's money keeps him from moving
    };
    Dictionary<int, MoveServerInfo> ServerListDic; // by the goods that move him there

    Ref<Text> SelectServerText, SlotCountText, SlotPossibleText, MoneyConditionText, CautionText;
    List<Ref<Text>> ConditionTextList; // one for each SP_ServerMoveInfo::Reason, in their order
    Ref<SceneObject> CautionUIContainer;
    Ref<Image> NextButton;
    Ref<ScrollView> scroll;

protected:
    // The keys of the panel's texts.
    struct Wording {
        const char *CharSlot, *CanMove, *CannotMove, *Met, *Unmet;
    };
    virtual Wording Says() const;

private:
    void Show(const Ref<Text>& label, bool isMet) const;

    uint32_t Condition = 0; // a bit for each reason to stay
    int ServerIndex = 0;    // the chosen goods
};

// The same in the look and the words of the newer cash shop, for its layout.
class Control_ServerChange : public ServerChangeUIContainer {
protected:
    Wording Says() const override;
};
