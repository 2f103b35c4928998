#include "world/field/FieldObjectManage.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void FieldObjectManage::CreatePC_New(uint32_t, DeadOrAlive, int, int, const PC_Info_New&, uint32_t,
                                                   uint32_t, uint32_t, int) {
    NotBuilt("FieldObjectManage::CreatePC_New");
}

[[gnu::weak]] void FieldObjectManage::MunpaAppear(uint32_t, const Munpa_Info&) {
    NotBuilt("FieldObjectManage::MunpaAppear");
}

[[gnu::weak]] void FieldObjectManage::SetPlayerController(uint32_t, bool) {
    NotBuilt("FieldObjectManage::SetPlayerController");
}

[[gnu::weak]] void FieldObjectManage::ChgCharactor(int, int, int, uint32_t, int) {
    NotBuilt("FieldObjectManage::ChgCharactor");
}

[[gnu::weak]] void FieldObjectManage::Test_ChgCharactor(uint32_t, int, int, int, int, int) {
    NotBuilt("FieldObjectManage::Test_ChgCharactor");
}

[[gnu::weak]] bool FieldObjectManage::PC_NeedTransform(int, uint32_t, int&) {
    NotBuilt("FieldObjectManage::PC_NeedTransform");
    return {};
}

[[gnu::weak]] void FieldObjectManage::DequipPC(uint32_t, PCPartType) {
    NotBuilt("FieldObjectManage::DequipPC");
}
