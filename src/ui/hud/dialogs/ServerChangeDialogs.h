// Moving to another server can't be taken back: the player reads the warnings, and then types where to and who. Both
// are parts of the window that chooses the server.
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
    void Open(int iServerIndex);
    void ClickOK();
    void ClickCancel() { Close(); }

    Ref<InputField> _InputField;
    Ref<Text> _Text_PlaceHolder;
    const _TextData_ChangeServer* changeServerInfo = nullptr;
    int _iServerIndex = 0;

private:
    bool IsTypedRight() const;
};
