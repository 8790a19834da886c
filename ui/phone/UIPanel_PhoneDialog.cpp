#include "ui/phone/UIPanel_PhoneDialog.h"
#include "engine/Guard.h"
#include "engine/Loop.h"
#include "engine/Scene.h"

REGISTER(UIPanel_PhoneDialog)

void UIPanel_PhoneDialog::onCreated()
{
    agree->onClick = [this] {
        m_agreed = true;
        popup->Close();
    };
    refuse->onClick = [this] { popup->Close(); };
    popup->onClosed = [this] {
        const bool watched = seconds() > 0 && IsOver(); // then the cross is as good as the button
        if (onAnswer)
            guard("onAnswer", [&] { onAnswer(m_agreed || watched, field->text()); });
        destroyItem(this);
    };
}

void UIPanel_PhoneDialog::Open(const QString& name)
{
    field->SetText(name);
    m_since = loop().unscaledTime;
    agree->SetDisabled(!IsOver());
    popup->Open();
}

bool UIPanel_PhoneDialog::IsOver() const { return loop().unscaledTime - m_since >= seconds(); }

void UIPanel_PhoneDialog::onTick(double)
{
    if (seconds() <= 0 || !popup->isOpen())
        return;
    if (!IsOver())
        loop().stir();
    bar->JumpTo(std::min(1., (loop().unscaledTime - m_since) / seconds()));
    agree->SetDisabled(!IsOver());
}
