#include "world/field/ItemManage.h"

COMPONENT(ItemManage, Component, FIELDS(), ACTIONS())
