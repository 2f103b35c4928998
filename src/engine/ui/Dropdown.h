// A choice from a list that opens below it.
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
    void ClearOptions(); // the value becomes 0, silently
    void SetOptions(const List<std::string>& labels);

    int Value() const { return value; }
    // Raises the event when the value changes, also from code. Clamped to the options.
    void SetValue(int newValue);
    void SetSilently(int newValue);
    Handlers<int> OnChanged;

    // --- The open list
    void Show();
    void Hide();
    bool IsOpen() const { return bool(list); }
    static bool HideOpen(); // the one that is open, wherever it is; false without any
    const Ref<SceneObject>& OpenList() const { return list; }
    Handlers<const Ref<SceneObject>&> OnListMade;
    Handlers<const Ref<SceneObject>&> OnListDestroyed;
    Handlers<> OnBlockerDestroyed; // what kept touches from the rest while the list was open

    Ref<Text> Caption;
    Ref<Image> CaptionIcon;
    // Hidden; copied for each opening. Without one the list is made plainly.
    Ref<SceneObject> ListTemplate;
    // One entry in the template, with a label and perhaps an icon below it.
    Ref<SceneObject> EntryTemplate;

    void OnPointerClick(PointerData& pointer) override;

    explicit Dropdown(Steps steps = Steps::None) : Control(steps) {}

protected:
    void Created() override;
    void Disabled() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    void Change(int newValue, bool tell);
    void ShowValue() const;
    void MakePlainTemplate();
    void MakeCover(SceneObject& screen);           // keeps touches from the rest, and closes the list
    float MakeRows(const Ref<SceneObject>& entry); // of all options from the first one; returns their height
    void OpenUpwards(float height);

    List<Option> options;
    int value = 0;
    Ref<SceneObject> list, blocker;
};
