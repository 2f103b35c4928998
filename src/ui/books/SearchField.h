// A field that searches a list by name when the player stops typing, with a button that empties it.
//
//     search.Connect(*this, InputField_Search, "UI.SearchInfo", Button_Clear, [this] { SetList(false); }, ...);
//     if (search.Finds(row->strItem_Name)) ...
#pragma once

#include "engine/Component.h"
#include "engine/TextTools.h"

class Button;
class InputField;

class SearchField {
public:
    // The field and the button may be null. `hint` is the text key for an empty field. If the window is hidden, a
    // waiting search is dropped.
    void Connect(Component& window, const Ref<InputField>& field, const char* hint, const Ref<Button>& clear,
                 std::function<void()> search, std::function<void()> cleared);
    bool IsEmpty() const { return text.empty(); }
    bool Finds(const std::string& name) const { return IsFoundBy(name, text); }

private:
    void Changed(Component& window, const std::string& typed);
    static Routine Wait(std::function<void()> search);

    std::string text;
    std::function<void()> search;
    RunningRoutine pause;
};
