// Draws the marks of clans: a symbol on a border, or a picture of the clan's own from the web service.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"
#include "engine/Routine.h"

class Image;
struct stMunpaSymbolInfo;

namespace ClanMark {
Color ColorOf(int index);
// A picture of the clan's own nearly fills its frame; a symbol leaves room for the border.
void Fit(const Ref<Image>& symbol, const Ref<Image>& background, bool isOwnPicture);
void DrawPreset(const stMunpaSymbolInfo& mark, const Ref<Image>& symbol, const Ref<Image>& background);
// An own picture that is here already; false when it isn't.
bool DrawKnown(const std::string& name, const Ref<Image>& symbol, const Ref<Image>& background);
// Whether it can name an own picture. Names come from other players' records and become a part of an address.
bool IsName(const std::string& name);
Routine Download(std::string name); // keeps the picture in Game().dic_CustomMark; a failure is logged
} // namespace ClanMark
