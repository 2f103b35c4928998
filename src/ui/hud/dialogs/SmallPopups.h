// Small windows with one job each, and two rows that other windows use.
#pragma once

#include "protocol/enums/Hud.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;
class Text;
struct Color;

// The master of a clan decides who gets the taxes of a castle. It can't be taken back, so it is asked twice.
class UICon_Confirm_Distribution : public UICon {
public:
    using UICon::Open;
    void Open(int iCastleIndex);
    void ClickCheckBox(int type); // a PrepareSet; the same one again clears the choice
    void ClickConfirm();
    void ConfirmPrepare(bool confirm); // the second answer

    Ref<Text> _Text_Title, _Text_Content, _Text_Warnning, _Text_MasterOnly, _Text_Equality;
    PrepareSet currentSet = PrepareSet::None;
    List<Ref<SceneObject>> Obj_checkMark; // by PrepareSet
    Ref<Image> _Image_CoolTime, _Image_Confirm;
    int _iCastleIndex = 0;
    bool _bConfirm = true;                   // the button works
    float _fCoolTime = 2, _fCurrentTime = 0; // seconds

protected:
    void Step() override;
};

// A title and a text.
class PushedNotice : public UICon {
public:
    void PushOpen(const std::string& strTitle, const std::string& strContent);

    Ref<Text> Text_Title, Text_Content;
};
// A short notice, whose button shows the whole text.
class UICon_Confirm_Push : public PushedNotice {
public:
    void ClickConfirm();

    std::string _strBody;
};
// Before the damage dungeon begins. It stays until the server has answered.
class UICon_Confirm_DPSDungeonStart : public PushedNotice {
public:
    void ClickConfirm();
    void EscapeClose() {}
};

// Announces what a new level has opened. Once closed, a button of the main screen still leads there.
class UICon_Confirm_LevelPopUp : public UICon {
public:
    using UICon::Open;
    void Open(int iIndex);
    void ClickFunction();
    void Close() override;

    Ref<Text> Text_Title, Text_Name;
    Ref<Image> _Image_Main;
    int _iOpenUI_Index = 0; // the window's kind
};

// One way to get an item.
class ListItem_Acquire : public Component {
public:
    Ref<Text> Text_Target, Text_Where;

    ListItem_Acquire() : Component(Steps::None) {}
};
class Listitem_RegistListName : public ListItem {
public:
    void SetName(const std::string& name, const Color& color);

    Ref<Text> _Text_Name;
};
