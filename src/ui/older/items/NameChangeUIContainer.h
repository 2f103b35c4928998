// The older window for another name. The server checks the name, the player confirms it, and then he must select his
// character again. Forbidden words are left to the server.
#pragma once

#include "engine/Component.h"
#include "protocol/Forward.h"

class InputField;

class NameChangeUIContainer : public Component {
public:
    void Open(uint64_t _i64ItemUnique); // _i64ItemUnique: the item that pays for the change
    void ConfirmButtonClick();
    void CloseButtonClick();
    void SetResult(const SP_ChangeName& answer); // asks the player to confirm a free name, or says what has happened

    Ref<InputField> NameField;

    NameChangeUIContainer() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    uint64_t i64ItemUnique = 0;
};
