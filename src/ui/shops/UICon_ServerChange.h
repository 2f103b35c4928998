// Moves a character to another server, which the cash shop sells. The player chooses a server, reads the warnings, and
// types the names of the server and the character.
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class RectTransform;
class Text;
class UICon_Confirm_ServerChange;
class UICon_Confirm_ServerChange_Input;
struct SP_ServerMoveInfo;

struct ServerChangeData {
    int iServerIndex = 0;
    std::string str_ServerName;
    bool bServerChange = true;       // the server is open and has room for the character
    int iCharSlot = 0;               // how many more characters the account can have there
    uint32_t uMoveFlag = 0;          // one bit for each other condition that isn't met
    bool Meets(int condition) const; // condition: 0 is bServerChange, the others are the bits of uMoveFlag
};

class ListItem_ServerChange : public ListItem {
public:
    void SetListItem(const ServerChangeData& Data);
    void ClickListItem() override;

    Ref<Text> _Text_ServerName, _Text_Available;
    Ref<Image> _Image_Available;
    int _iServerIndex = 0;
};

class ListItem_ServerCondition : public ListItem {
public:
    void SetListItem(int iArr, bool bAvailable); // iArr: the condition, as for Meets; bAvailable: it is met

    Ref<Text> _Text_Condition, _Text_Available;
};

class UICon_ServerChange : public UICon {
public:
    void Open() override;
    void SetServerChangeData(const SP_ServerMoveInfo& servers); // the servers to which the character can move
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void SelectServerData(int iServerIndex);
    void ClickNext();
    void ClickInput(); // asks for the names of the server and the character

    Ref<InfinitScroll> _InfinitScroll_ServeList;
    Ref<RectTransform> _RectTr_Select;
    List<Ref<ListItem_ServerCondition>> _ListItem_Condition;
    Ref<Text> _Text_SelectServer, _Text_ServerChangeLock, _Text_Button;
    Ref<Button> _Button_ServerChange;
    Ref<UICon_Confirm_ServerChange> _UICon_Confirm_ServerChange;
    Ref<UICon_Confirm_ServerChange_Input> _UICon_Confirm_ServerChange_Input;

private:
    bool MayMove() const;  // the character meets all conditions of the chosen server
    void ShowConditions(); // and lights the button if he may move

    Dictionary<int, ServerChangeData> _Dic_ServerChangeData; // the key is the server's number
    List<bool> _Dic_Condition; // whether each condition of the chosen server is met; empty while that is closed
    int _iServerIndex = 0;     // the chosen server; 0: none
};
