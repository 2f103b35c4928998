// A scroll view that comes to rest on whole pages: the children of its content that are shown. They stand side by side,
// or one below the other when it scrolls vertically.
#pragma once

#include "engine/ui/ScrollView.h"

class PageScroller : public ScrollView {
public:
    int CurrentPage() const { return current; }
    int PageCount() const;
    // Glides there. Beyond the ends nothing happens, unless it wraps.
    void NextPage();
    void PreviousPage();
    void GoToPage(int page);
    // Without a glide and without events.
    void SetPage(int page);
    bool Wraps = false;
    bool PlacesPages = true; // gives each page the size of the view; off, they stay as the layout has them
    float GlideTime = 0.3f;
    // A flick this fast, in units a second, turns the page even when it was short.
    float FlickSpeed = 600;

    Handlers<> OnChangeStarted;  // it leaves the current page: a drag or a glide began
    Handlers<int> OnPageChanged; // another page is the current one
    Handlers<int> OnChangeEnded; // it has come to rest, also on the old page

    bool IsMoving() const { return isMoving; }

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
    void PlacePages();
    Vector2 PlaceOf(int page) const;
    int NearestPage() const;
    void Begin();
    void Turn(int page);

    int current = 0, placedCount = -1;
    Vector2 placedFor;
    bool isMoving = false, isGliding = false;
    float glided = 0; // seconds so far
    Vector2 glideFrom;
};
