#include "ui/older/items/ItemInfinityScroll.h"

#include "engine/Numbers.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"

COMPONENT(ItemInfinityScroll, InfiniteScrollBase, FIELDS(m_ViewSize), ACTIONS())

void ItemInfinityScroll::Init() {
    Canvas::ForceUpdate(); // so that the view has its final size
    ColCount = std::max(TruncateToInt<int>(m_ViewSize.X), 1);
    const Vector2 view = ViewTransform->MeasuredSize();
    const auto share = [this](float length, float cells) {
        return std::max((length - 2 * BoxPadding) / std::max(cells, 1.f) - Padding, 1.f);
    };
    OriginItem->SetMeasuredSize({share(view.X, m_ViewSize.X), share(view.Y, m_ViewSize.Y)});
    InfiniteScrollBase::Init();
}
