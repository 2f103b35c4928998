// The widgets of a template with everything they need to be seen and used, in the looks of the game.
#pragma once

#include "engine/Ref.h"

class ClassInfo;
class SceneObject;
class Scrollbar;
class TemplateBuilder;
struct LayoutEntry;

// `part` chooses among the values "a|b|c" of an attribute for the widgets of an array.
using Parent = Ref<SceneObject>;
// A label stands in a wrapper of its own, which can be shown and hidden as its parent; returns the wrapper.
Parent MakeLabel(TemplateBuilder& builder, const std::string& name, const Parent& parent, const LayoutEntry& entry,
                 int part);
Parent MakeImage(TemplateBuilder& builder, const std::string& name, const Parent& parent, const LayoutEntry& entry,
                 int part);
Parent MakeButton(TemplateBuilder& builder, const std::string& name, const Parent& parent, const LayoutEntry& entry,
                  int part);
Parent MakeToggle(TemplateBuilder& builder, const std::string& name, const Parent& parent, const LayoutEntry& entry,
                  int part);
Parent MakeSlider(TemplateBuilder& builder, const std::string& name, const Parent& parent, const LayoutEntry& entry);
Parent MakeInput(TemplateBuilder& builder, const std::string& name, const Parent& parent, const LayoutEntry& entry);
Parent MakeDropdown(TemplateBuilder& builder, const std::string& name, const Parent& parent, const LayoutEntry& entry);
// What scrolls lies in the view's content, stacked from the top.
Parent MakeScroll(TemplateBuilder& builder, const std::string& name, const Parent& parent, const LayoutEntry& entry,
                  const ClassInfo& kind); // a ScrollView

// Gives what scrolls a thin bar beside it, and lets it rest on whole rows.
void MakeRowsWhole(TemplateBuilder& builder, const Parent& list);

// The background and title of a window ("window"), a dialog ("dialog") or a plain panel ("panel"); returns the object
// for its content.
Parent MakeFrame(TemplateBuilder& builder, const Parent& object, const std::string& frame, const std::string& title);
Parent MakeCloseButton(TemplateBuilder& builder, const Parent& object, const std::string& frame);
// Where parts go that no layout places.
Parent MakeRestArea(TemplateBuilder& builder, const Parent& object, bool hidden);

// Gives an object the picture that sprite=, color= and alpha= tell.
void DressImage(SceneObject& object, const LayoutEntry& entry, int part);
void MakeLabelIn(TemplateBuilder& builder, SceneObject& object, const LayoutEntry& entry, int part);
// An invisible surface that can be pressed.
void MakeTouchable(SceneObject& object);
