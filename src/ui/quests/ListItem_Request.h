// A request of a region.
#pragma once

#include "ui/framework/ListItem.h"

class ListItem_Request : public ListItem {};
