#include "game/menu/book/MergeItemBookType.h"

QString BookGroup::Name() const { return id; }
QString BookGroup::Icon() const { return "Blender_10"; }
BookGroup::Finds BookGroup::Count() const { return {}; }

const QList<MergeItemBookType>& MergeItemBookType::All()
{
    static const QList<MergeItemBookType> none;
    return none;
}

const BookGroup* MergeItemBookType::FindGroup(const QString&) { return nullptr; }
QString MergeItemBookType::Title() const { return id; }
