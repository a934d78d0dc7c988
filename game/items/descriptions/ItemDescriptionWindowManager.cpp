#include "game/items/descriptions/ItemDescriptionWindowManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Rectangle.h"
#include "game/framework/localization/Localization.h"
#include "game/items/actions/ActionWithItemsManager.h"
#include "game/items/artefacts/ArtefactsFromTables.h"
#include "game/items/artefacts/IArtefactsContainer.h"
#include "game/items/descriptions/DescriptionBlocks.h"
#include "game/items/descriptions/EncyclopediaWindowManager.h"
#include "game/items/storage/Cell.h"

namespace items {

void ItemDescriptionWindowManager::Show() {
    Extends::Show();
    if (_view && _view->Object().Active()) _view->AnimateCanvasGroupOnOpen();
}
void ItemDescriptionWindowManager::Listen() {
    _view->SetUseButtonText(engine::Upper(_actionWithItems.GetCellUseText(_value.Cell.Get())));
    _view->Listen({this, &ItemDescriptionWindowManager::OnClose}, {this, &ItemDescriptionWindowManager::OnUse},
                  {this, &ItemDescriptionWindowManager::OnInfo});
    Set();
}

void ItemDescriptionWindowManager::Set() {
    if (!_value.Item || !_value.Obj) return OnClose();
    const std::string& uid = _value.Item->Uid.Uid;
    const bool isArtefact = ArtefactsFromTables::IsArtefact(*_value.Item);
    _view->SetTexts(engine::Upper(_localization.Get(uid, "Name")), _localization.Get(uid, "Description"), isArtefact,
                    _value.Rare);
    if (isArtefact)
        _view->SetArtefactState(_value.Durability < 1, !_artefacts.Get(_value.ArtefactUnique) && _value.Rare > 0);

    const bool isEmpty = dynamic_cast<EmptyItemDescriptionBlock*>(_view->ShowBlock(_value)) != nullptr;
    _view->ShowInfoButton(!isEmpty);
    _view->ShowLines(!isEmpty);
    _view->ShowUseButton(!_value.WithoutUseButton && _actionWithItems.IsEnableUseButton(_value.Cell.Get()));
    _view->StandBeside(*_value.Obj);
}

void ItemDescriptionWindowManager::OnClose() {
    if (_view && _view->Object().ActiveInScene()) Hide({});
}
void ItemDescriptionWindowManager::OnUse() {
    Cell* cell = _value.Cell.Get();
    if (cell && cell->Thing == _value.Item) _actionWithItems.UseSelector(cell);
    OnClose();
}
void ItemDescriptionWindowManager::OnInfo() {
    OnClose();
    _windows.Window<EncyclopediaWindowManager, EncyclopediaWindowValue>().Fire(
        {.Item = _value.Item, .ArtefactUnique = _value.ArtefactUnique, .Rare = _value.Rare, .Stars = _value.Stars});
}

}  // namespace items

SERVICE(items::ItemDescriptionWindowManager)
