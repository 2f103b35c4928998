// Two dialogs before the player moves to another server, which can't be undone: the first one shows warnings, and in
// the second one he types the name of the new server and his own. Both are parts of UICon_ServerChange.
#pragma once

#include "ui/framework/UICon.h"

class InputField;
class Text;
class _TextData_ChangeServer;

class UICon_Confirm_ServerChange : public UICon {
public:
    void Open() override;
    void Close() override;
    void ClickNext();

    Ref<Text> _Text_Content;
};

class UICon_Confirm_ServerChange_Input : public UICon {
public:
    using UICon::Open;
    void Open(int iServerIndex); // the new server, by its row in the table ChangeServer
    void ClickOK(); // if both names are right, the cash shop offers him the move; he moves once he has bought it there
    void ClickCancel() { Close(); }

    Ref<InputField> _InputField;
    Ref<Text> _Text_PlaceHolder;
    const _TextData_ChangeServer* changeServerInfo = nullptr;
    int _iServerIndex = 0;

private:
    std::string Wanted() const; // what he has to type: "server/name"
    bool IsTypedRight() const;
};
