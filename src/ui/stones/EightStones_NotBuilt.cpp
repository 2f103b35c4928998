// Joining eight stones isn't written yet; its window opens without it.
#include "engine/NotBuilt.h"
#include "ui/stones/Control_EightStone_Synthesis.h"

[[gnu::weak]] void Control_EightStone_Synthesis::Open() {
    NotBuilt("Control_EightStone_Synthesis::Open");
}
[[gnu::weak]] void Control_EightStone_Synthesis::Close() {}
[[gnu::weak]] void Control_EightStone_Synthesis::AddPageData(const Ref<ListItem_EightStone>&) {
    NotBuilt("Control_EightStone_Synthesis::AddPageData");
}
[[gnu::weak]] void Control_EightStone_Synthesis::PageReset_Combine() {}
