// A label. It keeps the text as it was set, with its markup. A text has the same size with and without a window.
#pragma once

#include "engine/Handlers.h"
#include "engine/draw/TextEffect.h"
#include "engine/draw/TextLayout.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/PointerHandlers.h"

class Text : public Graphic, public PointerClickHandler {
public:
    const std::string& GetText() const { return layout.Text(); }
    // The text as the player reads it, without markup.
    const std::string& PlainText() const { return layout.PlainText(); }
    void SetText(std::string_view text);

    float FontSize() const { return Style().Size; }
    void SetFontSize(float size);
    TextAnchor Alignment() const { return Style().Anchor; }
    void SetAlignment(TextAnchor alignment);
    // The other settings for its look.
    const TextStyle& Style() const { return layout.Style(); }
    void SetStyle(const TextStyle& newStyle);
    const TextEffect& Effect() const { return effect; }
    void SetEffect(const TextEffect& newEffect); // sets outline and shadow

    // The size that the text needs: its width on one line, and its height when it is wrapped to the present width.
    float PreferredWidth() const override;
    float PreferredHeight() const override;
    // The text as it is laid out in its rectangle.
    const TextLayout& Layout() const;

    // Raised when the player presses a part of the text in <link=id>, with that id.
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
