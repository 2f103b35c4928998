// The chat window: the lines that pass the chosen filter, and the field to write one.
#pragma once

#include "ui/framework/UICon.h"

class Chat_Hrf_Data;
class InputField;

class UICon_Chat : public UICon {
public:
    void PocusOn(); // lets the player write
    void OnEnter(bool bButton);
    void RegistHrf(const std::shared_ptr<Chat_Hrf_Data>& link); // puts it into what the player writes

    Ref<SceneObject> ChatCon; // the lines and the field
    Ref<InputField> Chatting_InputField;
};
