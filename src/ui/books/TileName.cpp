#include "ui/books/TileName.h"

#include "engine/TextTools.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"

void WriteTileName(const Ref<Text>& label, const std::string& name) {
    constexpr float OneLine = 4, MoreLines = 16;
    RectTransform& place = label->Rectangle();
    place.SetAnchoredPosition({place.AnchoredPosition().X, Contains(name, "\n") ? MoreLines : OneLine});
    label->SetText(name);
}
