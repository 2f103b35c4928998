// The widgets of a template with everything they need to be seen and used, in the looks of the game.
#pragma once

#include "engine/Ref.h"

class ClassInfo;
class SceneObject;
class TemplateBuilder;
struct LayoutEntry;

// Each is made below a parent, as its entry says. `part` chooses among the values "a|b|c" of an attribute for the
// widgets of an array.
//
// A label stands in a wrapper of its own, which can be shown and hidden as its parent; returns the wrapper.
Ref<SceneObject> MakeLabel(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                           const LayoutEntry& entry, int part);
Ref<SceneObject> MakeImage(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                           const LayoutEntry& entry, int part);
Ref<SceneObject> MakeButton(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                            const LayoutEntry& entry, int part);
Ref<SceneObject> MakeToggle(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                            const LayoutEntry& entry, int part);
Ref<SceneObject> MakeSlider(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                            const LayoutEntry& entry);
Ref<SceneObject> MakeInput(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                           const LayoutEntry& entry);
Ref<SceneObject> MakeDropdown(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                              const LayoutEntry& entry);
// Of a kind of ScrollView. What scrolls lies in its content, stacked from the top.
Ref<SceneObject> MakeScroll(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                            const LayoutEntry& entry, const ClassInfo& kind);

// Gives what scrolls a thin bar beside it, and lets it rest on whole rows.
void MakeRowsWhole(TemplateBuilder& builder, const Ref<SceneObject>& list);

// The background and title of what frame= names: "window", "dialog" or "panel". Returns the object for its content.
Ref<SceneObject> MakeFrame(TemplateBuilder& builder, const Ref<SceneObject>& object, const std::string& frame,
                           const std::string& title);
Ref<SceneObject> MakeCloseButton(TemplateBuilder& builder, const Ref<SceneObject>& object, const std::string& frame);
// Where parts go that no layout places.
Ref<SceneObject> MakeRestArea(TemplateBuilder& builder, const Ref<SceneObject>& object, bool hidden);

// Gives an object the picture that sprite=, color= and alpha= tell.
void DressImage(SceneObject& object, const LayoutEntry& entry, int part);
void MakeLabelIn(TemplateBuilder& builder, SceneObject& object, const LayoutEntry& entry, int part);
// An invisible surface that can be pressed.
void MakeTouchable(SceneObject& object);
