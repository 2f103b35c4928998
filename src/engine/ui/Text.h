// A label. The text is kept as it was set, markup included, and measures the same with and without a window.
#pragma once

#include "engine/Handlers.h"
#include "engine/draw/TextEffect.h"
#include "engine/draw/TextLayout.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/PointerHandlers.h"

class Text : public Graphic, public PointerClickHandler {
public:
    const std::string& GetText() const { return layout.Text(); }
    const std::string& PlainText() const { return layout.PlainText(); } // as it is read: without its markup
    void SetText(std::string_view text);

    float FontSize() const { return Style().Size; }
    void SetFontSize(float size);
    TextAnchor Alignment() const { return Style().Anchor; }
    void SetAlignment(TextAnchor alignment);
    // Everything else about its look.
    const TextStyle& Style() const { return layout.Style(); }
    void SetStyle(const TextStyle& newStyle);
    const TextEffect& Effect() const { return effect; }
    void SetEffect(const TextEffect& newEffect); // outline and shadow

    // The font that the layout names; every text is drawn with those of the client.
    std::string Font;

    // What it needs: on one line, and wrapped to its present width.
    float PreferredWidth() const override;
    float PreferredHeight() const override;
    // The text as it lies in its rectangle.
    const TextLayout& Layout() const;

    // A press on <link=id>; tells the id.
    Handlers<const std::string&> OnLink;

    void Draw(Painter& painter, Vector2 size) override;
    bool WantsClicks() const override { return OnLink.Count() > 0; }
    void OnPointerClick(PointerData& pointer) override;

    explicit Text(Steps steps = Steps::None);

protected:
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    mutable TextLayout layout;
    TextEffect effect;
};
