/*
 * Registers the sideways list as a component and for layouts, with a template that moves across;
 * the scrolling itself comes from RecyclingList.
 */
#include "ui/framework/InfinitScroll_Horizontal.h"

#include "engine/ui/ScrollView.h"
#include "ui/framework/ListTemplates.h"

COMPONENT(InfinitScroll_Horizontal, RecyclingList, FIELDS(RowCount), ACTIONS())

static const bool hasRowTemplate = ListTemplates::Register<InfinitScroll_Horizontal>(
    [](const ListParts& parts, InfinitScroll_Horizontal& list) { parts.GiveTo(list); }, ListTemplates::Moves::Across);
