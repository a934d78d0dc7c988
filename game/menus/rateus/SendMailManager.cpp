#include "game/menus/rateus/SendMailManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/device/App.h"
#include "engine/device/Device.h"
#include "engine/gui/TextInput.h"
#include "engine/scene/ComponentType.h"
#include "game/app/settings/Links.h"
#include "game/framework/utilities/D.h"
#include "game/ui/widgets/SwitchButtons.h"

namespace menus {

void SendMailWindow::Listen(engine::Callback<> onSend, engine::Callback<> onClose, engine::Callback<int> onCheck,
                            engine::Callback<std::string> onText) {
    _send->Listen(std::move(onSend));
    _close->Listen(onClose);
    ListenClose(std::move(onClose));
    for (int i = 0; i < static_cast<int>(_variants.size()); ++i) _variants[i]->Listen(onCheck, i);
    _writing = _text->Changed.Listen(std::move(onText));
}
void SendMailWindow::Unlisten() {
    _send->Unlisten();
    _close->Unlisten();
    for (const auto& variant : _variants) variant->Unlisten();
    _writing.Cancel();
}
void SendMailWindow::Check(int variant, bool on) { _variants[variant]->SetCheckImage(on); }

void SendMailManager::Listen() {
    _view->Listen({this, &SendMailManager::OnSend}, {this, [this] { CloseSelf(); }},
                  {this, [this](int variant) { Set(static_cast<Complaint>(variant), !_states[variant]); }},
                  {this, [this](const std::string& text) {
                       _otherString = text;
                       Set(Complaint::Other, !text.empty());
                   }});
    for (int i = 0; i < static_cast<int>(_states.size()); ++i) _view->Check(i, _states[i]);
}
void SendMailManager::Set(Complaint complaint, bool on) {
    const int variant = static_cast<int>(complaint);
    _states[variant] = on;
    _view->Check(variant, on);
}

void SendMailManager::OnSend() {
    framework::D::Log("[Zude] Send");
    CloseSelf();
    _web.Send({.Url = app::Links::Read(_resources).Feedback, .Kind = engine::WebRequest::Method::Post, .Form = Form()},
              {this, [](const engine::WebAnswer& answer) {
                   framework::D::Log("[Zude] " + (answer.Ok() ? "Form upload complete!" : answer.Error));
               }});
}
engine::WebFields SendMailManager::Form() const {
    engine::WebFields form;
    for (Complaint each : {Complaint::Graphics, Complaint::Gameplay, Complaint::Errors, Complaint::Interface})
        form.emplace_back(engine::Lower(engine::Format("{0}", each)), _states[static_cast<int>(each)] ? "1" : "0");
    if (_states[static_cast<int>(Complaint::Other)] && !_otherString.empty()) form.emplace_back("other", _otherString);
    form.emplace_back("platform", engine::Format("{0}", _device.Platform()));
    form.emplace_back("app_version", _app.Version);
    form.emplace_back("device_manufacturer", _device.Name());
    form.emplace_back("device_model", _device.Model());
    return form;
}

}  // namespace menus

COMPONENT(menus::SendMailWindow)
SERVICE(menus::SendMailManager)
