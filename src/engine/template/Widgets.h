// Makes the widgets of templates in the look of the game, with everything that they need to be seen and used.
#pragma once

#include "engine/Ref.h"

class ClassInfo;
class SceneObject;
class TemplateBuilder;
struct LayoutEntry;

// Each function makes a widget below `parent`, as its entry describes. If an attribute has several values, "a|b|c",
// `choice` is the index of the one to use. The first four also make what the entry has inside.
//
// A label is made inside a wrapper, which has the label's picture and takes its presses. MakeLabel returns the wrapper.
Ref<SceneObject> MakeLabel(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                           const LayoutEntry& entry, int choice);
Ref<SceneObject> MakeImage(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                           const LayoutEntry& entry, int choice);
Ref<SceneObject> MakeButton(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                            const LayoutEntry& entry, int choice);
Ref<SceneObject> MakeToggle(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                            const LayoutEntry& entry, int choice);
Ref<SceneObject> MakeSlider(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                            const LayoutEntry& entry, int choice);
Ref<SceneObject> MakeInput(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                           const LayoutEntry& entry, int choice);
Ref<SceneObject> MakeDropdown(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                              const LayoutEntry& entry, int choice);
// Makes a scroll view of the class `kind`. What it scrolls goes into its content, one below the other from the top.
Ref<SceneObject> MakeScroll(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                            const LayoutEntry& entry, const ClassInfo& kind);

// Adds what every list has: a thin scroll bar beside it, and the component that brings it to rest on whole rows.
void FitOutList(TemplateBuilder& builder, const Ref<SceneObject>& list);
// The same without the bar, for a list without a scroll view. across: it moves sideways.
void FadeOutEnds(TemplateBuilder& builder, const Ref<SceneObject>& list, SceneObject& view, bool across);

// Makes the background and the title for a value of frame=: "window", "dialog" or "panel". Returns the object for the
// content.
Ref<SceneObject> MakeFrame(TemplateBuilder& builder, const Ref<SceneObject>& object, const std::string& frame,
                           const std::string& title);
Ref<SceneObject> MakeCloseButton(TemplateBuilder& builder, const Ref<SceneObject>& object, const std::string& frame);
// The area for parts that no layout places: a hidden object, or a list in which they can be seen and used.
constexpr const char *HiddenAreaName = "Unplaced", *PlainAreaName = "Rest";
Ref<SceneObject> MakeHiddenArea(TemplateBuilder& builder, const Ref<SceneObject>& object);
Ref<SceneObject> MakePlainArea(TemplateBuilder& builder, const Ref<SceneObject>& object);

// Gives an object the picture that the attributes sprite=, color= and alpha= describe.
void DressImage(SceneObject& object, const LayoutEntry& entry, int choice);
void MakeLabelIn(TemplateBuilder& builder, SceneObject& object, const LayoutEntry& entry, int choice);
// Adds an invisible picture, so that the object can be pressed.
void MakeTouchable(SceneObject& object);
