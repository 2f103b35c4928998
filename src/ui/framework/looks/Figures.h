// Makes figures of characters, and other objects whose templates are in a content pack.
#pragma once

#include "engine/Ref.h"
#include "engine/Routine.h"

class ContentPack;
class SceneObject;

// Makes an object from a template in the pack, or from a layout of the client. Null if neither has that name.
Ref<SceneObject> MakeFrom(const std::shared_ptr<ContentPack>& pack, const std::string& name,
                          const Ref<SceneObject>& parent);

// Makes the figure of a character. Null if there is none of that name, which is logged. Routines load it first:
//
//     co_await FigureLoads(name);
//     const Ref<SceneObject> made = MakeFigure(name, parent);
//
// Several figures can share a template that names no pictures. `art` does it then; empty: they are called like the
// figure.
Ref<SceneObject> MakeFigure(const std::string& name, const Ref<SceneObject>& parent, const std::string& art = "");
Wait FigureLoads(const std::string& name);
