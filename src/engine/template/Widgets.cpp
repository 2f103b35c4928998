/*
 * Builds the widgets that layouts can name, and the frame, close button and spare areas of a
 * window. A maker asks the TemplateBuilder for an object placed by the layout entry, gives it
 * pictures through DressImage or AddPicture, adds its component unfilled so that no hook runs yet,
 * and usually ends by suggesting a size. Texts take one path: TextOf reads a WidgetText from the
 * entry, the maker changes what is special to its widget, and AddText turns the result into an
 * object. Window parts have no entry of their own, so their makers write one in code and use the
 * same functions.
 */
#include "engine/template/Widgets.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/template/LayoutWords.h"
#include "engine/template/Placement.h"
#include "engine/template/Templates_Known.h"
#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/HorizontalLayout.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Mask.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"

namespace {
// Parchment is the tint of a text without color=, Gold that of frame titles, and Faded that of the
// hint in an input field.
const Color Parchment{0.94f, 0.91f, 0.84f, 1}, Gold{0.95f, 0.8f, 0.5f, 1}, Faded{0.62f, 0.6f, 0.56f, 1};

// TextOf and MakeLabel both take the size from here, so the height suggested for a label always
// matches its letters.
float FontSizeOf(const LayoutEntry& entry) {
    constexpr float Usual = 26;
    return entry.Number("font", Usual);
}

// The value of an attribute for one of several elements, "a|b|c".
std::string Chosen(const LayoutEntry& entry, const std::string& attribute, int choice, std::string otherwise = "") {
    // Only a missing attribute gives `otherwise`. One that is present but empty gives an empty
    // string.
    const std::string* text = entry.Attributes.Find(attribute);
    if (!text) return otherwise;
    size_t from = 0;
    // With "a|b|c" and choice 2, `from` goes from 0 to 2 to 4, which leaves "c". A choice of 0 or
    // below skips the loop and gives the first value.
    for (int i = 0; i < choice; ++i) {
        size_t cut = text->find('|', from);
        if (cut == text->npos) break; // if there are fewer values than elements, the last one is used for the rest
        from = cut + 1;
    }
    // After the last value there is no '|' to find. The length is then npos minus `from`, which is
    // more than what is left, so substr takes the rest of the text.
    return text->substr(from, text->find('|', from) - from);
}
// Tries the notation of Color::Parse first and then the named colours. An unknown colour is logged
// and replaced by the usual one, so a mistake in a layout doesn't stop the template.
Color ColourOf(const LayoutEntry& entry, int choice, const Color& usual) {
    if (!entry.Has("color")) return usual;
    const std::string text = Chosen(entry, "color", choice);
    std::optional<Color> colour = Color::Parse(text);
    // FindColour may be unset, so it is tested before it is called.
    if (!colour && LayoutWords::FindColour) colour = LayoutWords::FindColour(text);
    if (!colour) Log::Warning("{} has an unknown colour: {} (line {} of its layout)", entry.Name, text, entry.Line);
    return colour.value_or(usual);
}

// A text in a widget. TextOf reads it from the widget's entry, and the widget then sets what is different in it.
struct WidgetText {
    // AddText passes Words through LayoutWords::Say, so makers put them here unconverted. Inset is
    // l,t,r,b; if it is empty, the text fills its parent.
    std::string Words, Inset; // as layouts write them
    TextStyle Style;
    Color Tint = Parchment;
    // 0 means no outline: AddText then sets no effect at all.
    float Outline = 0;
};
// `usual` is the widget's own alignment and only counts without align=. Of the attributes read
// here, only text= and color= can differ between the elements of an array; the others hold for all
// of them.
WidgetText TextOf(const LayoutEntry& entry, int choice, TextAnchor usual) {
    WidgetText text{.Words = Chosen(entry, "text", choice), .Inset = entry.Get("inset")};
    TextStyle& style = text.Style;
    style.Size = FontSizeOf(entry);
    style.Bold = entry.IsOn("bold", false);
    style.Heading = entry.IsOn("heading", false);
    style.Anchor = entry.Has("align") ? AlignmentNamed(entry.Get("align")) : usual;
    style.Wrap = entry.IsOn("wrap", true);
    style.BestFit = entry.IsOn("best", false);
    // Keeps the lower limit from exceeding the size itself: font=26 may shrink to 18, while
    // font=14 stays at 14.
    style.SmallestSize = std::min(18.f, style.Size);
    text.Tint = ColourOf(entry, choice, text.Tint);
    if (entry.Has("outline")) text.Outline = entry.Number("outline", 1);
    return text;
}
Text& AddText(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
              const WidgetText& added) {
    // The text's object gets no attribute except its distances from the sides. The widget's own
    // place and size belong to the parent and mustn't be applied a second time here.
    LayoutEntry place;
    if (!added.Inset.empty()) place.Attributes.Set("fill", added.Inset);
    Text& text = AddUnfilled<Text>(builder.MakeObject(name, parent, place));
    text.SetStyle(added.Style);
    if (added.Outline > 0) text.SetEffect({.Outline = added.Outline});
    text.SetText(LayoutWords::Say(added.Words));
    text.SetColor(added.Tint);
    // Presses go through the words to the surface of the widget behind them.
    text.TakesTouches = false;
    return text;
}
} // namespace

// Can be used on an object that already has an Image, which is then changed instead of getting a
// second one.
void DressImage(SceneObject& object, const LayoutEntry& entry, int choice) {
    Ref<Image> image = object.GetComponent<Image>();
    if (!image) image = &AddUnfilled<Image>(Ref<SceneObject>(&object));
    std::string sprite = Chosen(entry, "sprite", choice, entry.Name == "panel" ? "Panel_Inner" : "");
    // Without a sprite name, the image keeps the one it has. MakeImage relies on this and sets its
    // own default afterwards.
    if (!sprite.empty()) {
        image->SetSpriteName(sprite);
        image->LaidOutSprite = sprite;
    }
    Color color = ColourOf(entry, choice, Color::White);
    // alpha= replaces the alpha that color= has brought; the two aren't multiplied.
    if (entry.Has("alpha")) color.A = entry.Number("alpha", 1);
    image->SetColor(color);
    image->TakesTouches = entry.IsOn("touch", true);
    image->IsBackground = entry.IsOn("background", false);
}
// Gives a widget the picture behind its text, for which its color= is.
static void DressBehindText(SceneObject& object, LayoutEntry entry, int choice, const char* usualSprite) {
    if (!entry.Has("sprite")) entry.Attributes.Set("sprite", usualSprite);
    // `entry` is a copy, so the caller's entry still has color= when TextOf reads it for the
    // caption. Here it would tint the picture, which stays white instead.
    entry.Attributes.Remove("color");
    DressImage(object, entry, choice);
}

// Adds a picture inside a widget. Its attributes are written as in a layout.
static Ref<SceneObject> AddPicture(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                                   std::initializer_list<std::pair<const char*, std::string>> attributes) {
    LayoutEntry entry;
    for (const auto& [key, value] : attributes) entry.Attributes.Set(key, value);
    // Must come before the next two calls: the shared look of the picture can add attributes, and
    // both the placing and the dressing read them from this entry.
    TakeLookOfPicture(entry);
    Ref<SceneObject> object = builder.MakeObject(name, parent, entry);
    DressImage(*object, entry, 0);
    return object;
}

// An image with alpha 0 can't be seen but still takes touches. Unlike DressImage, this adds an
// Image without looking for one, so the object mustn't have one yet.
void MakeTouchable(SceneObject& object) {
    Image& surface = AddUnfilled<Image>(Ref<SceneObject>(&object));
    surface.SetColor({1, 1, 1, 0});
}

void MakeLabelIn(TemplateBuilder& builder, SceneObject& object, const LayoutEntry& entry, int choice) {
    AddText(builder, "Text", Ref<SceneObject>(&object), TextOf(entry, choice, TextAnchor::MiddleCenter));
}

// Gives the wrapper of a label the height of the text's lines and, if it is tight, also their width.
static void FollowLines(SceneObject& wrapper, const LayoutEntry& entry, bool isTight) {
    // ArrangeChildren goes by the name of the entry, so an otherwise empty one is enough to ask
    // for a row or a column.
    LayoutEntry lines;
    lines.Name = isTight ? "row" : "column";
    // Has to run before the alignment is set below, which needs the LayoutGroup that this adds.
    ArrangeChildren(wrapper, lines);
    // In a row with higher things, the text is in the middle if align= says so. Otherwise its first line is level with
    // theirs.
    const bool isInRow = wrapper.Parent() && wrapper.Parent()->GetComponent<HorizontalLayout>();
    // align=left counts as the middle here, align=topleft doesn't.
    const bool isMiddle = entry.Has("align") && entry.Get("align").find("top") == std::string::npos;
    if (isInRow && isMiddle) wrapper.GetComponent<LayoutGroup>()->SetAlignment(TextAnchor::MiddleLeft);
}

// Makes two objects: for the name "Info", a wrapper "Info_Con" with the place and the picture, and
// in it "Info" with the words. The result is the wrapper, so a caller that needs the Text must
// look inside it.
Ref<SceneObject> MakeLabel(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                           const LayoutEntry& entry, int choice) {
    Ref<SceneObject> wrapper = builder.MakeObject(name + "_Con", parent, entry);
    if (entry.Has("sprite")) {
        // Only these three attributes are passed on. color= is left out because it tints the
        // words, not the picture behind them.
        LayoutEntry back;
        for (const char* own : {"sprite", "touch", "background"})
            if (entry.Has(own)) back.Attributes.Set(own, entry.Get(own));
        DressImage(*wrapper, back, choice);
    }
    const bool pressed = entry.Has("click"), isTight = entry.IsOn("tight", false);
    WidgetText words = TextOf(entry, choice, pressed ? TextAnchor::MiddleCenter : TextAnchor::MiddleLeft);
    // The width follows the words, so there is no given width at which a line could be broken.
    if (isTight) words.Style.Wrap = false;
    SceneObject& label = AddText(builder, name, wrapper, words).Object();
    if (entry.IsOn("hidden", false) && entry.Get("hidden") != "box") { // only the words, see Templates.h
        // The wrapper was made from the same entry and so is hidden too. It is shown again to keep
        // its picture and its room, and the label is hidden in its place.
        wrapper->SetActive(true);
        label.SetActive(false);
    }
    builder.MakeInside(entry, &label); // below the label, so that it is shown and hidden with it
    // These labels return before SuggestSize, because their size comes from the lines of the text
    // and not from a fixed number.
    if (entry.IsOn("grow", false) || isTight) {
        FollowLines(*wrapper, entry, isTight);
        return wrapper;
    }
    constexpr float AsItsWords = -1, LineHeight = 1.6f; // of the height of the letters
    // With the usual font of 26, the height is 41.6, rounded up to 42. A label that can be pressed
    // gets a width of 200, so that a short word is still easy to hit.
    SuggestSize(*wrapper, entry, pressed ? 200 : AsItsWords, std::ceil(FontSizeOf(entry) * LineHeight));
    return wrapper;
}

Ref<SceneObject> MakeImage(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                           const LayoutEntry& entry, int choice) {
    Ref<SceneObject> object = builder.MakeObject(name, parent, entry);
    DressImage(*object, entry, choice);
    // An image with color= alone keeps an empty sprite name; "Slot" is only for one that has
    // neither attribute.
    if (!entry.Has("sprite") && !entry.Has("color")) object->GetComponent<Image>()->SetSpriteName("Slot");
    if (entry.Has("text")) MakeLabelIn(builder, *object, entry, choice);
    SuggestSize(*object, entry, 64, 64);
    builder.MakeInside(entry, object);
    return object;
}

Ref<SceneObject> MakeButton(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                            const LayoutEntry& entry, int choice) {
    Ref<SceneObject> object = builder.MakeObject(name, parent, entry);
    DressBehindText(*object, entry, choice, "UI_Btn2");
    AddUnfilled<Button>(object);
    if (entry.Has("text")) {
        WidgetText caption = TextOf(entry, choice, TextAnchor::MiddleCenter);
        // Replaces what TextOf has read, because captions of buttons shrink to fit unless the
        // layout says best=false. For other texts, shrinking must be asked for.
        caption.Style.BestFit = entry.IsOn("best", true);
        if (!entry.Has("inset")) caption.Inset = "10,4,10,4";
        AddText(builder, "Text", object, caption);
    }
    // A button without a caption is taken for one with just a picture and gets a square of 64.
    SuggestSize(*object, entry, entry.Has("text") ? 220 : 64, 64);
    builder.MakeInside(entry, object);
    return object;
}

Ref<SceneObject> MakeToggle(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                            const LayoutEntry& entry, int choice) {
    Ref<SceneObject> object = builder.MakeObject(name, parent, entry);
    // Makes the whole rectangle take presses, so that the player can also press the caption beside
    // the box.
    MakeTouchable(*object);
    Toggle& toggle = AddUnfilled<Toggle>(object);
    // The layout has its own look for it, in which "Mark" is visible while the toggle is on.
    if (!entry.Inside.empty()) {
        // Such a toggle returns early: it gets no standard box, no caption from text= and no
        // suggested size. Without a child named "Mark", toggle.Mark isn't set here.
        builder.MakeInside(entry, object);
        if (Ref<SceneObject> own = object->FindChild("Mark")) toggle.Mark = own->GetComponent<Image>();
        return object;
    }
    const std::string sprite = entry.Get("sprite", "Toggle_Off");
    const Ref<SceneObject> back =
        AddPicture(builder, "Background", object, {{"anchor", "left"}, {"size", "44,44"}, {"sprite", sprite}});
    constexpr std::string_view Off = "Off"; // the picture "Choice_Off" has a counterpart "Choice_On"
    // "Choice_Off" loses its last three letters and becomes "Choice_On". A sprite with any other
    // ending gets the general check mark.
    const std::string marked =
        sprite.ends_with("_Off") ? sprite.substr(0, sprite.size() - Off.size()) + "On" : "Icon_Check";
    // Made below the box and without a place of its own, so it covers the box exactly.
    const Ref<SceneObject> check = AddPicture(builder, "Checkmark", back, {{"sprite", marked}});
    check->GetComponent<Image>()->TakesTouches = false;
    toggle.Mark = check->GetComponent<Image>();
    if (entry.Has("text")) {
        WidgetText caption = TextOf(entry, choice, TextAnchor::MiddleLeft);
        // The box is 44 wide, so the caption begins 12 to the right of it.
        caption.Inset = "56,0,0,0";
        AddText(builder, "Label", object, caption);
    }
    SuggestSize(*object, entry, entry.Has("text") ? 260 : 48, 48);
    return object;
}

Ref<SceneObject> MakeSlider(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                            const LayoutEntry& entry, int) {
    Ref<SceneObject> object = builder.MakeObject(name, parent, entry);
    MakeTouchable(*object);
    Slider& slider = AddUnfilled<Slider>(object);
    bool onlyShows = entry.Has("bar"); // a gauge that fills its rectangle and has no handle
    const Ref<SceneObject> back = AddPicture(builder, "Background", object, {{"sprite", "Gauge_Frame"}});
    constexpr float Knob = 40, Thickness = 16;
    if (!onlyShows) { // leaves room, so that the knob stays inside at both ends
        RectTransform& room = *back->Rectangle();
        // Both anchors lie on the middle line, so the offsets below give a bar 16 high. In a
        // slider 320 wide it runs from 20 to 300, and a knob of 40 centred on either end just
        // touches the slider's edge.
        room.SetAnchors({0, 0.5f}, {1, 0.5f});
        room.SetPivot({0.5f, 0.5f});
        room.SetOffsetMin({Knob / 2, -Thickness / 2});
        room.SetOffsetMax({-Knob / 2, Thickness / 2});
    }
    // Fill and handle are made below the bar and not below the slider, so both are measured along
    // the shortened bar.
    const Ref<SceneObject> fill = AddPicture(builder, "Fill", back, {{"sprite", entry.Get("bar", "Gauge_Gold")}});
    slider.Fill = fill->GetComponent<RectTransform>();
    // A gauge gets no handle object, so slider.Handle isn't set for it.
    if (onlyShows) {
        slider.SetInteractable(false);
        slider.ShowsState = false;
    } else {
        const Ref<SceneObject> handle =
            AddPicture(builder, "Handle", back, {{"anchor", "center"}, {"sprite", "Scroll_Handle"}});
        slider.Handle = handle->GetComponent<RectTransform>();
        slider.Handle->SetMeasuredSize({Knob, Knob});
    }
    SuggestSize(*object, entry, 320, 48);
    return object;
}

Ref<SceneObject> MakeInput(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                           const LayoutEntry& entry, int) {
    Ref<SceneObject> object = builder.MakeObject(name, parent, entry);
    DressBehindText(*object, entry, 0, "Panel_Input");
    AddUnfilled<Mask>(object); // cuts off a text that is longer than the field
    InputField& field = AddUnfilled<InputField>(object);
    const bool isMultiline = entry.IsOn("multiline", false);
    field.Multiline = isMultiline;
    WidgetText typed = TextOf(entry, 0, isMultiline ? TextAnchor::UpperLeft : TextAnchor::MiddleLeft);
    // text= is the field's starting value, which is set further down, and not a fixed label.
    typed.Words.clear();
    typed.Inset = isMultiline ? "16,14,16,10" : "16,6,16,6";
    if (!isMultiline) typed.Style.Wrap = false;
    field.Label = &AddText(builder, "Text", object, typed);
    // Copied after all changes to `typed`, so that the hint has the same place, size and alignment
    // as the words that will replace it.
    WidgetText hint = typed;
    hint.Words = entry.Get("hint");
    hint.Tint = Faded;
    if (!isMultiline) hint.Style.BestFit = true; // the player can't scroll in the hint, so it must fit
    field.Placeholder = &AddText(builder, "Placeholder", object, hint);
    // Comes after Label and Placeholder are set, so that the field already has both of its texts
    // when it gets a value.
    if (entry.Has("text")) field.SetSilently(LayoutWords::Say(entry.Get("text")));
    SuggestSize(*object, entry, 320, 60);
    return object;
}

Ref<SceneObject> MakeDropdown(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                              const LayoutEntry& entry, int) {
    Ref<SceneObject> object = builder.MakeObject(name, parent, entry);
    // A fresh entry with the sprite alone, since color= in the dropdown's entry is for the
    // caption.
    LayoutEntry look;
    look.Attributes.Set("sprite", entry.Get("sprite", "Panel_Input"));
    DressImage(*object, look, 0);
    Dropdown& dropdown = AddUnfilled<Dropdown>(object);
    WidgetText caption = TextOf(entry, 0, TextAnchor::MiddleLeft);
    caption.Words.clear(); // text= has the options
    // The 48 on the right keep the words clear of the arrow, which takes 28 at a distance of 12
    // from the side, 40 in all.
    caption.Inset = "16,4,48,4";
    dropdown.Caption = &AddText(builder, "Label", object, caption);
    AddPicture(builder, "Arrow", object,
               {{"anchor", "right"}, {"at", "12,0"}, {"size", "28,28"}, {"sprite", "Icon_Down"}, {"touch", "false"}});
    List<std::string> options;
    if (const std::string text = entry.Get("text"); !text.empty())
        for (const std::string& option : Split(text, "|")) options.Add(LayoutWords::Say(option));
    // The list is added after the options of text=. With text="All", the first text of the list
    // has index 1, so code that uses the index must allow for that.
    if (entry.Has("of"))
        for (const std::string& option : TextsOfList(entry.Get("of"))) options.Add(LayoutWords::Say(option));
    dropdown.SetOptions(options);
    SuggestSize(*object, entry, 260, 60);
    return object;
}

namespace {
// The look of a frame that frame= can name. Places and sizes are written as in layouts.
struct FrameLook {
    std::string_view Name;
    const char* Ground;
    const char* TitleHeight;
    // If false, only the picture behind the title is left out. The title's object and its words
    // are still made.
    bool HasTitleBar = true;
    float TitleFont = 32;
    const char* TitleInset = "80,0,80,0";
    TextAnchor TitleAnchor = TextAnchor::MiddleCenter;
    // The distances l,t,r,b of the content from the frame's sides. They are used only if there is
    // a title, so the top one leaves room for it.
    const char* Inside = "28,84,28,28";
    const char* CrossAnchor = "topright";
    // Has no default, like Ground and TitleHeight. A new look that leaves one of them out gets a
    // null pointer there.
    const char* CrossAt;
    const char* CrossSize = "52,52";
    const char* CrossSprite = "Icon_Close";
};
// Some numbers depend on each other. In "window", the button begins at 470 and is 60 wide, so it
// ends at 530, and the title begins at 550; moving one means moving the other.
constexpr FrameLook frameLooks[] = {
    // Fills the screen. The title bar is free at both ends, for the player's portrait and money.
    {.Name = "window",
     .Ground = "BG_Window",
     .TitleHeight = "104",
     .TitleFont = 40,
     .TitleInset = "550,0,500,0",
     .TitleAnchor = TextAnchor::MiddleLeft,
     .Inside = "32,116,32,24",
     .CrossAnchor = "topleft",
     .CrossAt = "470,22",
     .CrossSize = "60,60",
     .CrossSprite = "Icon_Back"},
    {.Name = "dialog", .Ground = "Panel_Window", .TitleHeight = "92", .HasTitleBar = false, .CrossAt = "22,20"},
    {.Name = "panel", .Ground = "Panel_Inner", .TitleHeight = "72", .CrossAt = "14,10"}};

const FrameLook& LookOf(const std::string& frame) {
    const auto* known = std::ranges::find(frameLooks, frame, &FrameLook::Name);
    // An unknown or empty name gets the look of "panel". That entry must stay in the table,
    // because the result of this second search is used without checking that it was found.
    return known == std::end(frameLooks) ? *std::ranges::find(frameLooks, "panel", &FrameLook::Name) : *known;
}
} // namespace

// Returns the object into which the content goes: the window itself if there is no title, else a
// new "Inside" that leaves the title free. Callers must go on with the result and not with
// `object`.
Ref<SceneObject> MakeFrame(TemplateBuilder& builder, const Ref<SceneObject>& object, const std::string& frame,
                           const std::string& title) {
    const FrameLook& look = LookOf(frame);
    AddPicture(builder, "MainBG", object, {{"sprite", look.Ground}});
    if (title.empty()) return object;
    LayoutEntry bar;
    // A height alone makes a strip along the top of the parent. The same entry then also names the
    // picture of the bar.
    bar.Attributes.Set("height", look.TitleHeight);
    bar.Attributes.Set("sprite", "Panel_Title");
    Ref<SceneObject> head = builder.MakeObject("Title", object, bar);
    if (look.HasTitleBar) DressImage(*head, bar, 0);
    // An empty entry gives the usual text style, of which the frame then replaces size, alignment,
    // inset and tint.
    WidgetText caption = TextOf({}, 0, look.TitleAnchor);
    caption.Words = title;
    caption.Inset = look.TitleInset;
    caption.Style.Size = look.TitleFont;
    caption.Style.Heading = true;
    caption.Tint = Gold;
    AddText(builder, "Text_Title_", head, caption);
    LayoutEntry rest;
    rest.Attributes.Set("fill", look.Inside);
    return builder.MakeObject("Inside", object, rest);
}

// Needs the same frame name as MakeFrame, since the position of the button is chosen to fit that
// frame's title.
Ref<SceneObject> MakeCloseButton(TemplateBuilder& builder, const Ref<SceneObject>& object, const std::string& frame) {
    const FrameLook& look = LookOf(frame);
    LayoutEntry cross;
    cross.Attributes.Set("anchor", look.CrossAnchor);
    cross.Attributes.Set("at", look.CrossAt);
    cross.Attributes.Set("size", look.CrossSize);
    cross.Attributes.Set("sprite", look.CrossSprite);
    // MakeButton doesn't fetch the look of a picture by itself, so it is added here, before the
    // entry is used.
    TakeLookOfPicture(cross);
    return MakeButton(builder, "Button_Close_", object, cross, 0);
}

Ref<SceneObject> MakeHiddenArea(TemplateBuilder& builder, const Ref<SceneObject>& object) {
    LayoutEntry area;
    // The area itself is hidden, so whatever is made below it is out of sight without being hidden
    // one by one.
    area.Attributes.Set("hidden", "true");
    return builder.MakeObject(HiddenAreaName, object, area);
}
// Makes a scroll view with a grid in it and returns the grid, so that callers can put objects
// straight into its cells and the view scrolls them.
Ref<SceneObject> MakePlainArea(TemplateBuilder& builder, const Ref<SceneObject>& object) {
    LayoutEntry area;
    area.Attributes.Set("pad", "16");
    Ref<SceneObject> scroll = MakeScroll(builder, PlainAreaName, object, area, *ClassInfo::Find(typeid(ScrollView)));
    // Relies on MakeScroll having set Content, which is used here without a check.
    Ref<SceneObject> content(&scroll->GetComponent<ScrollView>()->Content->Object());
    LayoutEntry grid;
    grid.Name = "grid";
    grid.Attributes.Set("cell", "280,72");
    // The grid is an object of its own inside the content, so arranging the cells doesn't change
    // how the content itself is arranged.
    Ref<SceneObject> cells = builder.MakeObject("Cells", content);
    ArrangeChildren(*cells, grid);
    return cells;
}
