// Binds what the parts of a template do: the attributes click=, change=, end= and why=.
#include "engine/template/Templates_Known.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/template/LayoutWords.h"
#include "engine/template/Widgets.h"
#include "engine/ui/ActionBinding.h"
#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Toggle.h"

// Connects the events of made objects to operations of components. Attributes are cut at ";" into
// single calls, and each call is split into an operation and an optional argument, matched with a
// component and attached to an event of the widget. The object must be complete by then, since the
// widget found on it decides which event is used. The components around it must still be in
// `open`, where the search for the operation begins.
void TemplateBuilder::Bind(const Ref<SceneObject>& object, const LayoutEntry& entry, int index) {
    static constexpr std::pair<const char*, Event> events[]{
        {"click", Event::Click}, {"change", Event::Change}, {"end", Event::End}};
    for (const auto& [attribute, event] : events)
        if (const std::string* calls = entry.Attributes.Find(attribute))
            for (const std::string& call : Split(*calls, ";")) BindTo(object, event, call, index);
    if (!entry.Has("why")) return;
    if (const Ref<Control> control = object->GetComponent<Control>())
        control->SetWhyDead(LayoutWords::Say(entry.Get("why")));
    else
        Log::Warning("{} has a reason not to be pressed, but can't be pressed at all", object->Name());
}

namespace {
// A call as a layout writes it, such as "Open(3)".
struct ActionCall {
    std::string Action;
    std::optional<ActionArgument> Argument;
};
// Without a parenthesis there is no argument at all, which lets BindTo put in an index. Otherwise
// it runs from the first "(" to the last ")": in "Open(3)" these are at 4 and 6, so one character
// is taken and becomes the number 3. What doesn't parse as a number stays text.
ActionCall ReadCall(const std::string& text) {
    const size_t open = text.find('(');
    if (open == text.npos) return {text, std::nullopt};
    const std::string inner = text.substr(open + 1, text.rfind(')') - open - 1);
    double number = 0;
    return {text.substr(0, open), Describe::ParseReal(inner, number) ? ActionArgument(number) : ActionArgument(inner)};
}

// An object without a button gets one here. Further calls of the same click= then find that button
// and bind to it too.
void BindClick(SceneObject& object, const Ref<Component>& target, const ActionCall& call) {
    Ref<Button> button = object.GetComponent<Button>();
    if (!button) {
        if (!object.GetComponent<Graphic>()) MakeTouchable(object);
        button = static_cast<Button*>(&object.AddUnfilled(*ClassInfo::Find("Button")));
    }
    BindAction(button->OnClick, target, call.Action, call.Argument);
}

// Runs the operation when the player changes the widget or, for end=, has finished doing so.
void BindChange(const SceneObject& object, bool isEnd, const Ref<Component>& target, const ActionCall& call) {
    // Only sliders and input fields have an event of their own for end=. The other widgets bind it
    // to the same event as change=.
    const auto bind = [&](auto& event) { BindAction(event, target, call.Action, call.Argument); };
    if (auto toggle = object.GetComponent<Toggle>())
        bind(toggle->OnChanged);
    else if (auto slider = object.GetComponent<Slider>())
        bind(isEnd ? slider->OnReleased : slider->OnChanged);
    else if (auto dropdown = object.GetComponent<Dropdown>())
        bind(dropdown->OnChanged);
    else if (auto input = object.GetComponent<InputField>())
        bind(isEnd ? input->OnEndEdit : input->OnChanged);
    else if (auto scroll = object.GetComponent<ScrollView>())
        bind(scroll->OnChanged);
    else
        Log::Warning("{} has nothing that changes", object.Name());
}
} // namespace

void TemplateBuilder::BindTo(const Ref<SceneObject>& object, Event event, const std::string& text, int index) {
    ActionCall call = ReadCall(text);
    // Elements of an array tell the operation which of them was clicked: click=Open on three
    // elements gives Open(0), Open(1) and Open(2). A written argument wins, and change= and end=
    // get no index.
    if (!call.Argument && index != Alone && event == Event::Click) call.Argument = ActionArgument(index);
    Ref<Component> target;
    // The innermost component that knows the operation gets the call. Noting it in Bound keeps
    // MakeRest from adding a second button for it.
    for (auto at = open.rbegin(); at != open.rend() && !target; ++at) {
        if (!at->Type->FindAction(call.Action)) continue;
        target = at->Made;
        at->Bound.insert(call.Action);
    }
    // An operation of the object's own component, as rows of lists have.
    for (const Ref<Component>& own : object->Components())
        if (!target && ClassInfo::Of(*own).FindAction(call.Action)) target = own;
    if (!target) {
        Log::Warning("No class around {} has an operation {}", object->Name(), call.Action);
        return;
    }
    if (Templates::OnBind) Templates::OnBind(*object, *target, call.Action);
    if (event == Event::Click)
        BindClick(*object, target, call);
    else
        BindChange(*object, event == Event::End, target, call);
}
