// Shows one of several options. The player chooses it from a list that opens below. A list that is higher than the room
// on the screen has several columns.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "engine/ui/Control.h"

class Text;

class Dropdown : public Control, public PointerClickHandler {
public:
    const List<std::string>& Options() const { return options; }
    void AddOptions(const List<std::string>& labels);
    void ClearOptions(); // sets the value to 0 without raising the event
    void SetOptions(const List<std::string>& labels);

    int Value() const { return value; }
    // Chooses an option by its index, and raises the event if the value changes. An index beyond the options gives the
    // nearest one.
    void SetValue(int newValue);
    void SetSilently(int newValue);
    Handlers<int> OnChanged;

    // --- The open list
    void Show();
    void Hide();
    bool IsOpen() const { return bool(list); }
    static bool HideOpen(); // closes the open list, whichever it is; false if none is open
    const Ref<SceneObject>& OpenList() const { return list; }
    Handlers<const Ref<SceneObject>&> OnListMade; // raised when the list opens; handlers may add to its entries
    Handlers<> OnListClosed;

    Ref<Text> Caption; // shows the chosen option

    void OnPointerClick(PointerData& pointer) override;

    explicit Dropdown(Steps steps = Steps::None) : Control(steps) {}

protected:
    void Created() override;
    void Disabled() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    bool Become(int newValue); // false if it has that value already
    void ShowValue() const;
    void MakeTemplate();
    // Makes the cover that keeps touches from everything else, and closes the list when pressed.
    void MakeCover(SceneObject& screen);
    int RowsThatFit(SceneObject& screen, float height); // how many rows of that height fit into one column
    // Makes a row for each option, the first at the top, and returns the height of the first column.
    float MakeRows(const Ref<SceneObject>& entry, int inColumn);
    void KeepOnScreen(float height); // moves the open list, which has that height

    List<std::string> options;
    int value = 0;
    Ref<SceneObject> listTemplate;  // hidden, with a single entry; copied whenever the list opens
    Ref<SceneObject> list, blocker; // the open list, and the cover behind it; null while it is closed
};
