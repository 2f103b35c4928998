#include "world/PC.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void PC::CharTransform(int, int, uint32_t, int, PCGrade_2914K, bool) {
    NotBuilt("PC::CharTransform");
}

[[gnu::weak]] void PC::RevertCharTransform(uint32_t, int) {
    NotBuilt("PC::RevertCharTransform");
}

[[gnu::weak]] void PC::CharTransform_Awake(bool, int, bool, uint32_t, int) {
    NotBuilt("PC::CharTransform_Awake");
}

[[gnu::weak]] void PC::TransformProcess() {
    NotBuilt("PC::TransformProcess");
}

[[gnu::weak]] void PC::SetAwakeEffect(int, bool, bool) {
    NotBuilt("PC::SetAwakeEffect");
}
