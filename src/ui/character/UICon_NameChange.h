// Changes the name of the character. The server checks the new name and the player confirms it; then he must select his
// character again.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

class InputField;

class UICon_NameChange : public UICon {
public:
    void Open() override {}             // does nothing: the window can only be opened with the item
    void Open(uint64_t _i64ItemUnique); // _i64ItemUnique: the item that pays for the change
    void ConfirmButtonClick();
    void CloseButtonClick() { Close(); }
    void SetResult(const SP_ChangeName& answer); // asks the player to confirm a free name, or says what has happened

    Ref<InputField> NameField;

protected:
    void Enabled() override;

private:
    static void TellTime(uint32_t next); // shows from when on the name can be changed again

    uint64_t i64ItemUnique = 0;
};
