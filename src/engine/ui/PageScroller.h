// A scroll view that always comes to rest on a whole page. Its pages are the visible children of its content. They are
// side by side, or one below the other if it scrolls vertically.
#pragma once

#include "engine/ui/ScrollView.h"

class PageScroller : public ScrollView {
public:
    int CurrentPage() const { return current; }
    int PageCount() const;
    Ref<SceneObject> Page(int index) const;     // null if there is none
    int IndexOf(const SceneObject& page) const; // -1 if it is hidden, or no page at all
    // These move smoothly. Before the first and after the last page nothing happens, unless Wraps is true.
    void NextPage();
    void PreviousPage();
    void GoToPage(int page);
    // Goes to the page at once and raises no events.
    void SetPage(int page);
    bool Wraps = false;

    Handlers<> OnChangeStarted;  // a drag or a movement to another page has begun
    Handlers<int> OnPageChanged; // the page in the middle is another one now
    Handlers<int> OnChangeEnded; // the movement is over; the page may be the same as before

    bool IsMoving() const { return IsDragged() || glide; }

    void OnBeginDrag(PointerData& pointer) override;
    void OnEndDrag(PointerData& pointer) override;
    void OnScroll(PointerData& pointer) override;

    explicit PageScroller(Steps steps = Steps::EveryFrame);

protected:
    void LateStep() override;
    void Disabled() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    std::vector<RectTransform*> Pages() const;
    void PlacePages(); // gives each page the size of the view, and places it
    Vector2 PlaceOf(int page) const;
    int NearestPage() const;
    void GlideTo(int page);
    void RestOn(int page);

    int current = 0;
    // For which size of the view and how many pages they were last placed.
    struct Placed {
        Vector2 View;
        int Count = -1;
        bool operator==(const Placed&) const = default;
    } placed;
    // The movement to the current page.
    struct Glide {
        Vector2 From;
        float Seconds = 0; // since it began
    };
    std::optional<Glide> glide;
};
