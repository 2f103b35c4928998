// What the player can do with another one from the popups of the chat and the friend window. Each action is made for
// one use: it tells what its button says at the moment, and carries it out.
#pragma once

#include "engine/Standard.h"

class StrageClass_InteractUser_Base {
public:
    virtual ~StrageClass_InteractUser_Base() = default;
    virtual std::string GetButtonText() = 0;
    virtual int ClickButton() = 0; // 0: a request was sent, or a question is open
};

// Asks for friendship, takes that back, answers it or ends it.
class StrageClass_InteractUser_Friend : public StrageClass_InteractUser_Base {
public:
    explicit StrageClass_InteractUser_Friend(std::string name) : strName(std::move(name)) {}
    std::string GetButtonText() override;
    int ClickButton() override;

    std::string strName;
};

class StrageClass_InteractUser_Block : public StrageClass_InteractUser_Base {
public:
    StrageClass_InteractUser_Block(std::string name, uint32_t fieldUnique)
        : _strName(std::move(name)), _ui32FieldUnique(fieldUnique) {}
    std::string GetButtonText() override;
    int ClickButton() override;

    std::string _strName;
    uint32_t _ui32FieldUnique;
};

// The list of those whose log-ins the player wants to hear of.
class SttrageClass_InteractUser_Alter : public StrageClass_InteractUser_Base {
public:
    SttrageClass_InteractUser_Alter(std::string name, uint32_t unique)
        : _str_Name(std::move(name)), _ui32_Unique(unique) {}
    std::string GetButtonText() override;
    int ClickButton() override;

    std::string _str_Name;
    uint32_t _ui32_Unique;
};
