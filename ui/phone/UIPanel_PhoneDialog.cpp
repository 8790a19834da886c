/*
 * Both buttons only close the popup. Its close handler then reports the answer with the typed text
 * and destroys the panel, so closing in another way counts as a refusal.
 */
#include "ui/phone/UIPanel_PhoneDialog.h"
#include "engine/scene/Scene.h"
#include "engine/wiring/Guard.h"

REGISTER(UIPanel_PhoneDialog)

void UIPanel_PhoneDialog::onCreated()
{
    agree->onClick = [this] {
        m_agreed = true;
        popup->Close();
    };
    refuse->onClick = [this] { popup->Close(); };
    popup->onClosed = [this] {
        if (onAnswer)
            guard("onAnswer", [&] { onAnswer(m_agreed, field->text()); });
        destroyItem(this);
    };
}

void UIPanel_PhoneDialog::Open(const QString& name)
{
    field->SetText(name);
    popup->Open();
}
