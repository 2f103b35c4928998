// Gives the character another name: the server checks it, the player confirms it, and then chooses the character anew.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

class InputField;

class UICon_NameChange : public UICon {
public:
    void Open() override {}
    void Open(uint64_t _i64ItemUnique); // with what pays for it
    void ConfirmButtonClick();
    void CloseButtonClick() { Close(); }
    void SetResult(const SP_ChangeName& answer);

    Ref<InputField> NameField;

protected:
    void Enabled() override;

private:
    static void TellTime(uint32_t next); // when it is possible again

    uint64_t i64ItemUnique = 0;
};
