// Shows one of several options. The player chooses it from a list that opens below. A list that is higher than the room
// on the screen has several columns.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "engine/ui/Control.h"

class Image;
class Text;
struct Sprite;

class Dropdown : public Control, public PointerClickHandler {
public:
    struct Option {
        std::string Label;
        std::shared_ptr<Sprite> Icon;
    };
    const List<Option>& Options() const { return options; }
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
    Handlers<const Ref<SceneObject>&> OnListMade;
    Handlers<const Ref<SceneObject>&> OnListDestroyed;
    // Raised when the invisible cover goes that kept touches from everything else while the list was open.
    Handlers<> OnBlockerDestroyed;

    Ref<Text> Caption;
    Ref<Image> CaptionIcon;
    // The hidden object that is copied whenever the list opens. Without one, a plain list is made.
    Ref<SceneObject> ListTemplate;
    // The entry inside the template. It has a label and perhaps an icon.
    Ref<SceneObject> EntryTemplate;

    void OnPointerClick(PointerData& pointer) override;

    explicit Dropdown(Steps steps = Steps::None) : Control(steps) {}

protected:
    void Created() override;
    void Disabled() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    bool Become(int newValue); // false if it has that value already
    void ShowValue() const;
    void MakePlainTemplate();
    // Makes the cover that keeps touches from everything else, and closes the list when pressed.
    void MakeCover(SceneObject& screen);
    int RowsThatFit(SceneObject& screen, float height); // how many rows of that height fit into one column
    // Makes a row for each option, the first at the top, and returns the height of the first column.
    float MakeRows(const Ref<SceneObject>& entry, int inColumn);
    void KeepOnScreen(float height); // moves the open list, which has that height

    List<Option> options;
    int value = 0;
    Ref<SceneObject> list, blocker;
};
